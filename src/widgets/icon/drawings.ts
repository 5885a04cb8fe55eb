/**
 * The line icons, each as the content of an SVG picture of 24 by 24. They are part of the code, since the first page
 * alone would have to fetch eighteen picture files. Where an icon cuts something out of a filled shape, it uses a mask
 * with the id "cut".
 */
export const drawings = {
  'icon-caigoudingdan':
    '<path d="M14 3.5H6.5A1.5 1.5 0 0 0 5 5v14a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 19 19V8.5zM14 3.5v5h5M9 14.2l2.1 2.1 4-4.3"/>',
  'icon-caigoushenqingdan':
    '<path d="M14 3.5H6.5A1.5 1.5 0 0 0 5 5v14a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 19 19V8.5zM14 3.5v5h5M12 11.3v5.4M9.3 14h5.4"/>',
  'icon-calendar':
    '<rect x="4" y="5.2" width="16" height="15.3" rx="2"/><path d="M4 10.5h16M8.5 3.2v4M15.5 3.2v4"/>',
  'icon-chakanmima':
    '<path d="M2.5 12S6 5.5 12 5.5s9.5 6.5 9.5 6.5-3.5 6.5-9.5 6.5S2.5 12 2.5 12Z"/><circle cx="12" cy="12" r="3"/>',
  'icon-check': '<g stroke-width="2"><path d="m4.5 12.5 5 5 10-11"/></g>',
  'icon-chukudan':
    '<path d="M4 13.5v5A1.5 1.5 0 0 0 5.5 20h13a1.5 1.5 0 0 0 1.5-1.5v-5M12 14.5V4M8 8l4-4 4 4"/>',
  'icon-chukurenwu':
    '<path d="M9 5H6.5A1.5 1.5 0 0 0 5 6.5V19a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 19 19V6.5A1.5 1.5 0 0 0 17.5 5H15M9 3.5h6v3H9zM8.6 11.5h.01M11.5 11.5h4M8.6 15.7h.01M11.5 15.7h4"/>',
  'icon-close': '<g stroke-width="2"><path d="m6 6 12 12M18 6 6 18"/></g>',
  'icon-danxuankuang': '<circle cx="12" cy="12" r="8.6"/>',
  'icon-danxuankuang_xuanzhong':
    '<circle cx="12" cy="12" r="8.6"/><circle cx="12" cy="12" r="4.6" fill="currentColor" stroke="none"/>',
  'icon-dasha':
    '<path d="M5 20.5V5a1.5 1.5 0 0 1 1.5-1.5h7A1.5 1.5 0 0 1 15 5v15.5M15 9.5h2.5A1.5 1.5 0 0 1 19 11v9.5M3 20.5h18M8.5 7.7h3M8.5 11.7h3M8.5 15.7h3"/>',
  'icon-dianhua':
    '<path d="M8.5 4H5.2A1.7 1.7 0 0 0 3.5 5.8 16.2 16.2 0 0 0 18.2 20.5a1.7 1.7 0 0 0 1.8-1.7v-3.3l-4.4-1.7-2 2.4a12.6 12.6 0 0 1-5.8-5.8l2.4-2z"/>',
  'icon-dianziquan':
    '<path d="M4.5 5.8h15A1.5 1.5 0 0 1 21 7.3v2.5a2.2 2.2 0 0 0 0 4.4v2.5a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 16.7v-2.5a2.2 2.2 0 0 0 0-4.4V7.3a1.5 1.5 0 0 1 1.5-1.5ZM14.5 9.5v5"/>',
  'icon-dingwei':
    '<path d="M12 21s-7-6.3-7-11.3a7 7 0 0 1 14 0C19 14.7 12 21 12 21z"/><circle cx="12" cy="9.7" r="2.6"/>',
  'icon-duoxuan':
    '<g fill="currentColor"><mask id="cut" stroke="#000"><path fill="#fff" stroke="none" d="M0 0h24v24H0z"/><path d="m8 12.3 2.9 2.9 5.3-5.9" fill="none"/></mask><circle cx="12" cy="12" r="8.6" mask="url(#cut)"/></g>',
  'icon-edit': '<path d="m14.2 6.3 3.5 3.5M4 20l1-4.4L16 4.6a2 2 0 0 1 2.8 0l.6.6a2 2 0 0 1 0 2.8L8.4 19z"/>',
  'icon-erweima':
    '<path d="M4 4h6v6H4zM14 4h6v6h-6zM4 14h6v6H4zM14 14h2.5v2.5H14zM20 14v2.5M14 20h2.5M20 20h-.01M7 7h.01M17 7h.01M7 17h.01"/>',
  'icon-fanhui': '<g stroke-width="2"><path d="m15 5-7 7 7 7"/></g>',
  'icon-fanzhuan':
    '<path d="M4 8.5A1.5 1.5 0 0 1 5.5 7h2.3l1.4-2h5.6l1.4 2h2.3A1.5 1.5 0 0 1 20 8.5v9a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 17.5zM8.7 12.5a3.4 3.4 0 0 1 6.3-1M15.3 9.3v2.3H13M15.3 13.3a3.4 3.4 0 0 1-6.3 1M8.7 16.5v-2.3H11"/>',
  'icon-female': '<circle cx="12" cy="8.8" r="5.8"/><path d="M12 14.6V21M8.8 18h6.4"/>',
  'icon-fingerprint':
    '<path d="M3.8 14.5V12a8.2 8.2 0 0 1 13.7-6.1M19.6 9a8.2 8.2 0 0 1 .6 3v3.5M7.9 18.5V12a4.1 4.1 0 0 1 8.2 0v3M16 18.7v.3M12 12v8.5"/>',
  'icon-gengduo': '<path d="M5 12h.01M12 12h.01M19 12h.01" stroke-width="3.2"/>',
  'icon-geren': '<path d="M12 11.5a4 4 0 1 0 0-8 4 4 0 0 0 0 8zM4.5 20.5c.3-4 3.2-6 7.5-6s7.2 2 7.5 6"/>',
  'icon-gift':
    '<path d="M5.2 12v7a1.5 1.5 0 0 0 1.5 1.5h10.6a1.5 1.5 0 0 0 1.5-1.5v-7M3.8 8h16.4v4H3.8zM12 8v12.5M12 8c-1 0-4.8-.2-4.8-2.6C7.2 3 10.8 2.6 12 8c1.2-5.4 4.8-5 4.8-2.6C16.8 7.8 13 8 12 8Z"/>',
  'icon-goumaiquan':
    '<path d="M4.5 5.8h15A1.5 1.5 0 0 1 21 7.3v2.5a2.2 2.2 0 0 0 0 4.4v2.5a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 16.7v-2.5a2.2 2.2 0 0 0 0-4.4V7.3a1.5 1.5 0 0 1 1.5-1.5Z"/><path d="M10.5 15.3V8.9h2.2a2 2 0 0 1 0 4h-2.2"/>',
  'icon-gouwuche': '<path d="M3 4h2.3l2.5 11.2h9.9L20 7.3H6M9 19.5h.01M16.5 19.5h.01"/>',
  'icon-gudingzichan': '<rect x="3.5" y="4.5" width="17" height="11.5" rx="1.5"/><path d="M12 16v4M8 20h8"/>',
  'icon-hetong':
    '<path d="M14 3.5H6.5A1.5 1.5 0 0 0 5 5v14a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 19 19V8.5zM14 3.5v5h5M8.5 12h4"/><path d="M8.5 16.8c1.2-2 2-2 2.4-.6.3 1 .9 1 1.6.2.8-.9 1.6-.8 3 .2"/>',
  'icon-id-card':
    '<rect x="3" y="5" width="18" height="14" rx="2"/><circle cx="8.6" cy="10.4" r="1.8"/><path d="M5.8 15.8a2.9 2.9 0 0 1 5.6 0M14.6 10h3M14.6 14h3"/>',
  'icon-jian': '<path d="M5.5 12h13"/>',
  'icon-kaoqinguanli': '<circle cx="12" cy="12" r="8.5"/><path d="M12 7v5l3.2 2.2"/>',
  'icon-keypad':
    '<path d="M6 6h.01M12 6h.01M18 6h.01M6 12h.01M12 12h.01M18 12h.01M6 18h.01M12 18h.01M18 18h.01" stroke-width="3.2"/>',
  'icon-kucunguanli':
    '<path d="m12 3.2 8 4.2v9.2l-8 4.2-8-4.2V7.4zM4 7.4l8 4.2 8-4.2M12 11.6v9.2M8 5.3l8 4.2"/>',
  'icon-lingyongshenqingdan':
    '<path d="M14 3.5H6.5A1.5 1.5 0 0 0 5 5v14a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 19 19V8.5zM14 3.5v5h5M12 17.2v-6M9.5 13.5 12 11l2.5 2.5"/>',
  'icon-lishituifang': '<path d="M19 9.2 12 3.5 4 10v9a1.5 1.5 0 0 0 1.5 1.5H13M11 14.8h10m-3-3 3 3-3 3"/>',
  'icon-lizhiguanli':
    '<path d="M13.5 4H6a1.5 1.5 0 0 0-1.5 1.5v13A1.5 1.5 0 0 0 6 20h7.5M10 12h10M16.5 8.3 20.2 12l-3.7 3.7"/>',
  'icon-male': '<circle cx="10" cy="14" r="5.8"/><path d="M14.1 9.9 20 4M15 4h5v5"/>',
  'icon-mendian':
    '<path d="M4.5 10.5v8.5a1.5 1.5 0 0 0 1.5 1.5h12a1.5 1.5 0 0 0 1.5-1.5v-8.5M5.5 3.5h13l2 5.2a2.8 2.8 0 0 1-5.6.3 2.9 2.9 0 0 1-5.8 0 2.8 2.8 0 0 1-5.6-.3zM9.5 20.5v-5h5v5"/>',
  'icon-picture':
    '<rect x="3" y="5" width="18" height="14" rx="2"/><circle cx="8.5" cy="10" r="1.6"/><path d="M4 17l4.6-4 3.2 2.6 3.6-3.6 4.8 4.4"/>',
  'icon-qiapianguanli':
    '<rect x="3" y="5.2" width="18" height="13.6" rx="2"/><path d="M3 10h18M7 14.6h3.5"/>',
  'icon-qingchu':
    '<g fill="currentColor"><mask id="cut" stroke="#000"><path fill="#fff" stroke="none" d="M0 0h24v24H0z"/><path d="m9 9 6 6M15 9l-6 6" fill="none"/></mask><circle cx="12" cy="12" r="8.6" mask="url(#cut)"/></g>',
  'icon-qiyeguanli':
    '<path d="M3.5 7v11A1.5 1.5 0 0 0 5 19.5h14a1.5 1.5 0 0 0 1.5-1.5V8.5A1.5 1.5 0 0 0 19 7h-7l-2-2.5H5A1.5 1.5 0 0 0 3.5 6z"/><circle cx="12" cy="11.4" r="1.7"/><path d="M8.8 16.4a3.3 3.3 0 0 1 6.4 0"/>',
  'icon-quanjing':
    '<path d="M3 12c0 2.3 4 4.2 9 4.2s9-1.9 9-4.2-4-4.2-9-4.2S3 9.7 3 12z"/><path d="M12 3c2.3 0 4.2 4 4.2 9s-1.9 9-4.2 9-4.2-4-4.2-9S9.7 3 12 3z"/>',
  'icon-refresh': '<path d="M20 12a8 8 0 1 1-2.3-5.7L20 8.6M20 4v4.6h-4.6"/>',
  'icon-renyuanguanli':
    '<circle cx="9" cy="8" r="3.6"/><path d="M2.5 19.8c0-3.5 2.9-5.8 6.5-5.8s6.5 2.3 6.5 5.8M15.5 4.8a3.6 3.6 0 0 1 0 6.4M18 14.5c2.2.7 3.5 2.6 3.5 5.3"/>',
  'icon-rukudan':
    '<path d="M4 13.5v5A1.5 1.5 0 0 0 5.5 20h13a1.5 1.5 0 0 0 1.5-1.5v-5M12 4v10.5M8 10.5l4 4 4-4"/>',
  'icon-rukushenqingdan':
    '<path d="M14 3.5H6.5A1.5 1.5 0 0 0 5 5v14a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 19 19V8.5zM14 3.5v5h5M12 11v6M9.5 14.6 12 17.1l2.5-2.5"/>',
  'icon-ruzhiguanli':
    '<circle cx="9.5" cy="8" r="3.6"/><path d="M3 19.8c0-3.5 2.9-5.8 6.5-5.8 1.6 0 3 .4 4.1 1.2M18 13v7M14.5 16.5h7"/>',
  'icon-saoyisao':
    '<path d="M4 8.5V5.8A1.8 1.8 0 0 1 5.8 4h2.7M15.5 4h2.7A1.8 1.8 0 0 1 20 5.8v2.7M20 15.5v2.7a1.8 1.8 0 0 1-1.8 1.8h-2.7M8.5 20H5.8A1.8 1.8 0 0 1 4 18.2v-2.7M4 12h16"/>',
  'icon-shaixuan': '<path d="M4 4.5h16l-6.2 7.4v5.6l-3.6 2.2v-7.8z"/>',
  'icon-shangla': '<g stroke-width="2"><path d="m6 15 6-6 6 6"/></g>',
  'icon-shangpin':
    '<path d="M12 3.3 19.8 7.5v9L12 20.7 4.2 16.5v-9zM4.2 7.5 12 11.8l7.8-4.3M12 11.8v8.9M8 5.5l7.9 4.3"/>',
  'icon-shanguang': '<path d="M13 3 5.5 13.5H11.5L10.5 21l8-11H12z"/>',
  'icon-share': '<path d="m13.5 5 7.5 6.5-7.5 6.5v-3.8c-4.5 0-7.7 1-10.5 4.6C3.7 13.8 7 9.5 13.5 8.9z"/>',
  'icon-shijian': '<path d="M12 20.6a8.6 8.6 0 1 0 0-17.2 8.6 8.6 0 0 0 0 17.2zM12 7.3V12l3.2 2"/>',
  'icon-shoucang': '<path d="m12 3.8 2.5 5.2 5.7.8-4.1 4 1 5.7-5.1-2.7-5.1 2.7 1-5.7-4.1-4 5.7-.8z"/>',
  'icon-shoucang-filled':
    '<g fill="currentColor"><path d="m12 3.8 2.5 5.2 5.7.8-4.1 4 1 5.7-5.1-2.7-5.1 2.7 1-5.7-4.1-4 5.7-.8z"/></g>',
  'icon-shuidianguanli':
    '<path d="M12 3S5 9.6 5 14.3a7 7 0 0 0 14 0C19 9.6 12 3 12 3Zm.9 6.9-2.6 4.1h3.4l-2.6 4"/>',
  'icon-shuoming':
    '<circle cx="12" cy="12" r="8.6"/><path d="M12 11.2v5"/><path d="M12 7.9h.01" stroke-width="2.4"/>',
  'icon-sousuo': '<circle cx="10.8" cy="10.8" r="6.8"/><path d="m20.2 20.2-4.6-4.6"/>',
  'icon-suo':
    '<rect x="4.5" y="10.5" width="15" height="10" rx="2"/><path d="M8 10.5V7.5a4 4 0 0 1 8 0v3M12 14.5v2"/>',
  'icon-tiaogangguanli':
    '<rect x="3" y="4" width="7" height="7" rx="1.5"/><rect x="14" y="13" width="7" height="7" rx="1.5"/><path d="M13.5 6h2.8a2 2 0 0 1 2 2v2M16.3 8.3l2 2 2-2M10.5 18H7.7a2 2 0 0 1-2-2v-2M7.7 15.7l-2-2-2 2"/>',
  'icon-tingchechongzhi':
    '<path d="m5 11 1.6-4.4A2 2 0 0 1 8.5 5.3h7a2 2 0 0 1 1.9 1.3L19 11M6 17.5v2M18 17.5v2"/><rect x="3.5" y="11" width="17" height="6.5" rx="1.5"/><path d="M7.3 14.3h.01M16.7 14.3h.01" stroke-width="2.4"/>',
  'icon-tongzhi':
    '<path d="M6 10.2a6 6 0 0 1 12 0c0 4.6 2 6.3 2 6.3H4s2-1.7 2-6.3ZM10 19.8a2.2 2.2 0 0 0 4 0"/>',
  'icon-wodedangan':
    '<path d="M5 3.5h14v17H5z"/><circle cx="12" cy="9" r="2"/><path d="M8.5 14.4a3.6 3.6 0 0 1 7 0M8.5 17.5h7"/>',
  'icon-wodedingdan':
    '<path d="M5 3.5h14v17l-2.8-1.8-2.1 1.8-2.1-1.8-2.1 1.8-2.1-1.8L5 20.5z"/><path d="m9.2 7.3 2.8 3.4 2.8-3.4M12 10.7v4.8M9.5 12.8h5"/>',
  'icon-xiaji':
    '<rect x="8.8" y="3.5" width="6.4" height="5" rx="1.2"/><rect x="3" y="15.5" width="6.4" height="5" rx="1.2"/><rect x="14.6" y="15.5" width="6.4" height="5" rx="1.2"/><path d="M6.2 15.5V12h11.6v3.5M12 8.5V12"/>',
  'icon-xialajiantou': '<g stroke-width="2"><path d="m6 9 6 6 6-6"/></g>',
  'icon-xinzeng': '<g stroke-width="2"><path d="M12 5v14M5 12h14"/></g>',
  'icon-yincangmima':
    '<path d="M10 5.7a9 9 0 0 1 2-.2c6 0 9.5 6.5 9.5 6.5a17 17 0 0 1-2.5 3.3M6.4 7.3A16 16 0 0 0 2.5 12S6 18.5 12 18.5a9.4 9.4 0 0 0 4.6-1.2M9.9 9.9a3 3 0 0 0 4.2 4.2M4 4l16 16"/>',
  'icon-youxiangzhiyin': '<g stroke-width="2"><path d="m9 6 6 6-6 6"/></g>',
  'icon-yuanquan': '<circle cx="12" cy="12" r="8.6"/>',
  'icon-zhaopinguanli':
    '<circle cx="10.5" cy="10.5" r="7"/><path d="m15.6 15.6 4.9 4.9"/><circle cx="10.5" cy="8.8" r="1.7"/><path d="M7.3 14a3.3 3.3 0 0 1 6.4 0"/>',
  'icon-zhifudingdan':
    '<path d="M8.5 5H6.5A1.5 1.5 0 0 0 5 6.5V19a1.5 1.5 0 0 0 1.5 1.5h11A1.5 1.5 0 0 0 19 19V6.5A1.5 1.5 0 0 0 17.5 5h-2"/><rect x="8.5" y="3.3" width="7" height="3.6" rx="1"/><path d="M8.8 11.5h6.4M8.8 15.5h4"/>',
  'icon-zhifuzhongxin':
    '<path d="M18 8V6.3A1.5 1.5 0 0 0 16.5 4.8h-11a2 2 0 0 0-2 2v10.7a2 2 0 0 0 2 2h13a2 2 0 0 0 2-2V10a2 2 0 0 0-2-2h-13a2 2 0 0 1-2-1.2"/><path d="M16.5 13.8h.01" stroke-width="2.4"/>',
  'icon-zhinengmensuo':
    '<rect x="4.5" y="10.5" width="15" height="10" rx="2"/><path d="M8 10.5V7.5a4 4 0 0 1 8 0v3"/><path d="M8.5 15.5h.01M12 15.5h.01M15.5 15.5h.01" stroke-width="2.4"/>',
  'icon-zhuanzhengguanli':
    '<circle cx="9.5" cy="8" r="3.6"/><path d="M3 19.8c0-3.5 2.9-5.8 6.5-5.8 1 0 2 .2 2.9.5M14 17.6l2.4 2.4 4.6-5"/>',
  'icon-zuzhijigou':
    '<circle cx="12" cy="5.6" r="2.4"/><path d="M12 8v4M5.5 15.5V12h13v3.5"/><rect x="3" y="15.5" width="5" height="5" rx="1.2"/><rect x="9.5" y="15.5" width="5" height="5" rx="1.2"/><rect x="16" y="15.5" width="5" height="5" rx="1.2"/><path d="M12 12v3.5"/>',
  'tab-cooperation':
    '<path d="M3.5 10v4a1.5 1.5 0 0 0 1.5 1.5h2.5l9 4.5V4l-9 4.5H5A1.5 1.5 0 0 0 3.5 10Z"/><path d="M20 9.5a4 4 0 0 1 0 5M7.5 15.5l1 5"/>',
  'tab-cooperation-selected':
    '<g fill="currentColor"><path d="M3.5 10v4a1.5 1.5 0 0 0 1.5 1.5h2.5l9 4.5V4l-9 4.5H5A1.5 1.5 0 0 0 3.5 10Z"/><path d="M20 9.5a4 4 0 0 1 0 5M7.5 15.5l1 5" fill="none"/></g>',
  'tab-merchant':
    '<path d="M4.5 3.8h15L21 9a3 3 0 0 1-2 2.8V19a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19v-7.2A3 3 0 0 1 3 9z"/><path d="M3 9a3 3 0 0 0 6 0 3 3 0 0 0 6 0 3 3 0 0 0 6 0M10 20.5V16h4v4.5"/>',
  'tab-merchant-selected':
    '<g fill="currentColor"><mask id="cut" stroke="#000"><path fill="#fff" stroke="none" d="M0 0h24v24H0z"/><path d="M0 9h3a3 3 0 0 0 6 0 3 3 0 0 0 6 0 3 3 0 0 0 6 0h3M10 22v-6h4v6" fill="none"/></mask><path d="M4.5 3.8h15L21 9a3 3 0 0 1-2 2.8V19a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19v-7.2A3 3 0 0 1 3 9z" mask="url(#cut)"/></g>',
  'tab-My': '<circle cx="12" cy="7.9" r="4.1"/><path d="M4.5 20.3c0-3.8 3.3-5.9 7.5-5.9s7.5 2.1 7.5 5.9z"/>',
  'tab-My-selected':
    '<g fill="currentColor"><circle cx="12" cy="7.9" r="4.1"/><path d="M4.5 20.3c0-3.8 3.3-5.9 7.5-5.9s7.5 2.1 7.5 5.9z"/></g>',
  'tab-parking':
    '<rect x="3.8" y="3.8" width="16.4" height="16.4" rx="3.5"/><path d="M9.5 16.5v-9h3.3a2.8 2.8 0 0 1 0 5.6H9.5"/>',
  'tab-parking-selected':
    '<g fill="currentColor"><mask id="cut" stroke="#000"><path fill="#fff" stroke="none" d="M0 0h24v24H0z"/><path d="M9.5 16.5v-9h3.3a2.8 2.8 0 0 1 0 5.6H9.5" fill="none"/></mask><rect x="3.8" y="3.8" width="16.4" height="16.4" rx="3.5" mask="url(#cut)"/></g>',
  'tab-pay': '<circle cx="12" cy="12" r="8.6"/><path d="m8.7 7.6 3.3 4 3.3-4M12 11.6v5.2M9 13.8h6"/>',
  'tab-pay-selected':
    '<g fill="currentColor"><mask id="cut" stroke="#000"><path fill="#fff" stroke="none" d="M0 0h24v24H0z"/><path d="m8.7 7.6 3.3 4 3.3-4M12 11.6v5.2M9 13.8h6" fill="none"/></mask><circle cx="12" cy="12" r="8.6" mask="url(#cut)"/></g>',
  'tab-residence':
    '<path d="M4 10.5 12 3.8l8 6.7V19a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 19z"/><path d="M9.5 20.5v-6h5v6"/>',
  'tab-residence-selected':
    '<g fill="currentColor"><mask id="cut" stroke="#000"><path fill="#fff" stroke="none" d="M0 0h24v24H0z"/><path d="M9.5 20.5v-6h5v6" fill="none"/></mask><path d="M4 10.5 12 3.8l8 6.7V19a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 19z" mask="url(#cut)"/></g>',
  'tab-shop':
    '<path d="M5.6 7.5h12.8l1.1 11.4a1.5 1.5 0 0 1-1.5 1.6H6a1.5 1.5 0 0 1-1.5-1.6z"/><path d="M8.5 11V7a3.5 3.5 0 0 1 7 0v4"/>',
  'tab-shop-selected':
    '<g fill="currentColor"><mask id="cut" stroke="#000"><path fill="#fff" stroke="none" d="M0 0h24v24H0z"/><path d="M8.5 11.2h.01M15.5 11.2h.01" stroke-width="2.2" fill="none"/></mask><path d="M5.6 7.5h12.8l1.1 11.4a1.5 1.5 0 0 1-1.5 1.6H6a1.5 1.5 0 0 1-1.5-1.6z" mask="url(#cut)"/><path d="M8.5 7.5V7a3.5 3.5 0 0 1 7 0v.5" fill="none"/></g>',
};

/**
 * The union of the exact keys above, so a new drawing is a valid name as soon as it is added, and
 * a renamed or removed one makes code that still uses the old name under this type fail to
 * compile. For instance 'icon-check' fits, while 'icon-chek' does not; case counts, too, as in
 * 'tab-My'. This works because `drawings` has no type annotation: declared as a `Record<string,
 * string>`, it would make this type plain `string` and misspelt names would pass.
 */
export type IconName = keyof typeof drawings;
