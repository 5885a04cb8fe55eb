/*
 * Answers what the newest app release is and what the platform offers. The release is one object
 * in memory: the demo request merges its body into it, and later getSettingInfo calls return the
 * changed values.
 */
import type { AppVersionInfo } from '@/providers/app-update-service';
import { onAnyone } from '../platform';

/** The newest release for each system, as the operator announces it. */
const release: AppVersionInfo = {
  version: '1.0.0',
  updateFlag: '1',
  description: '<li>缴费更快捷</li><li>修复已知问题</li>',
  url: 'https://example.com/app',
};

onAnyone('POST rest/portal/app/getSettingInfo', () => release);
onAnyone<AppVersionInfo>('POST demo/release', ({ body }) => void Object.assign(release, body));

onAnyone('GET rest/portal/aboutUs/getAppPlatformIntroduction', () => ({
  bodyContent:
    '<p>园区生活为入驻企业与员工提供一站式服务：账单缴纳、水电充值、停车、门锁、退房与园区商城，尽在掌中。</p>',
}));
