/** A paragraph of the guide, and the numbers of the pictures that follow it. */
interface Paragraph {
  text: string;
  look?: 'step' | 'heading';
  pictures?: number[];
}

const steps = (...all: [text: string, ...pictures: number[]][]): Paragraph[] =>
  all.map(([text, ...pictures], place) => ({ text: `${place + 1}、${text}`, look: 'step', pictures }));

/** How a tenant opens a shop on the platform's web site, which has this address. */
export const guideFor = (site: string): Paragraph[] => [
  {
    text: '园区商城是“禾岚合伙人”新推出的功能，让园区里的商户被更多人看见。开店和管理商品都在电脑上完成，请按以下步骤操作。',
  },
  ...steps(
    [`用电脑打开租户平台 ${site}，点击右上角的“登录”`, 1],
    ['输入账号和密码，登录后进入菜单', 2],
    ['在左侧菜单中找到“园区商城”下的“商户管理”', 3],
    ['在商户管理页面点击“我要开店”', 4],
    ['打开新增商户的表单', 5],
    ['选择自己的租赁合同', 6],
    ['填写商户名称、电话和描述，并上传封面图片；电话取自合同，可以修改', 7],
    ['保存后，新商户出现在列表中，状态为待审核；如需加快审核，请联系园区物业', 8],
    ['审核通过后，点击“商品管理”，进入后添加商品', 9, 10],
    ['新增商品，填写名称、价格并上传图片，然后保存', 11],
    ['商品需要上架，并经园区物业审核通过后，才会在手机上显示', 12],
  ),
  { text: '到这里就完成了，快打开手机看看自己的店铺吧！' },
  {
    text: '新开的店铺还没有开通在线支付：顾客选择“立即支付”时，会提示其到店支付。如需在线收款，请先完成实名认证。',
    pictures: [13],
  },
  { text: '实名认证的流程：', look: 'heading' },
  ...steps(
    ['在商户管理页面点击“实名认证”', 14],
    ['点击“新增认证”，打开认证表单', 15],
    ['填写表单并提交', 16],
    [
      '园区物业审核通过后，编辑商户，在合利宝收款账号中选择新认证的账号并保存；再次审核通过后，即可在线收款',
      17,
    ],
  ),
];
