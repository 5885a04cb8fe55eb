/** The cities that the servers know, by province: the name of each and its code. */
const provinces = {
  北京市: '北京市/BJS',
  江苏省:
    '南京市/NJS 无锡市/WXS 徐州市/JS_XZS 常州市/JS_CZS 苏州市/JX_SZS 南通市/NTS 连云港市/LYGS 淮安市/HAS 盐城市/JS_YCS 扬州市/JS_YZS 镇江市/JS_ZJS 泰州市/JS_TZS 宿迁市/JS_SQS',
  浙江省:
    '杭州市/ZJ_HZS 宁波市/NBS 温州市/ZJ_WZS 嘉兴市/JXS 湖州市/ZJS_HZS 绍兴市/SXS 金华市/JHS 衢州市/ZJ_ZZS 舟山市/ZJ_ZSS 台州市/TZS 丽水市/ZJ_LSS',
  安徽省:
    '蚌埠市/BBS 淮南市/HNS 马鞍山市/MASS 淮北市/AH_HBS 铜陵市/AH_TLS 安庆市/AQS 黄山市/AH_HSS 滁州市/AH_CZS 阜阳市/FYS 宿州市/AH_SZS 巢湖市/CHS 六安市/LAS 亳州市/AH_ZZS 池州市/AHS_CZS 宣城市/AH_XCS 合肥市/HFS 芜湖市/AH_WHS',
  福建省:
    '福州市/FJ_FZS 厦门市/XMS 莆田市/PTS 三明市/FJ_SMS 泉州市/FJ_QZS 漳州市/FJ_ZZS 南平市/NPS 龙岩市/FJ_LYS 宁德市/NDS',
  江西省:
    '南昌市/JX_NCS 景德镇市/JDZS 萍乡市/PXS 九江市/JJS 新余市/JX_XYS 鹰潭市/JX_YTS 赣州市/JX_GZS 吉安市/JAS 宜春市/JX_YCS 抚州市/JX_FZS 上饶市/SRS',
  山东省:
    '济南市/SD_JNS 青岛市/QDS 淄博市/ZBS 枣庄市/SD_ZZS 东营市/SD_DYS 烟台市/SD_YTS 潍坊市/WFS 济宁市/SDS_JNS 泰安市/TAS 威海市/SD_WHS 日照市/RZS 莱芜市/LWS 临沂市/SD_LYS 德州市/SD_DZS 聊城市/SD_LCS 滨州市/SD_BZS 荷泽市/SD_HZS',
  河南省:
    '郑州市/HN_ZZS 开封市/KFS 洛阳市/HN_LYS 平顶山市/PDSS 安阳市/AYS 鹤壁市/HN_HBS 新乡市/XXS 焦作市/HN_JZS 濮阳市/HN_ZYS 许昌市/HN_XCS 漯河市/HN_ZHS 三门峡市/SMXS 南阳市/NYS 商丘市/HN_SQS 信阳市/HN_XYS 周口市/ZKS 驻马店市/ZMDS',
  湖北省:
    '武汉市/HB_WHS 黄石市/HBS_HSS 十堰市/HB_SYS 宜昌市/HB_YCS 襄樊市/XFS 鄂州市/EZS 荆门市/HB_JMS 孝感市/XGS 荆州市/HB_JZS 黄冈市/HB_HGS 咸宁市/HB_XNS 随州市/HB_SZS 恩施土家族苗族自治州/ESTJZMZZZZ 神农架/SNJ',
  湖南省:
    '长沙市/CSS 株洲市/HNS_ZZS 湘潭市/HN_XTS 衡阳市/HN_HYS 邵阳市/HN_SYS 岳阳市/HN_YYS 常德市/HN_CDS 张家界市/ZJJS 益阳市/HNS_YYS 郴州市/HN_CZS 永州市/HN_YZS 怀化市/HN_HHS 娄底市/LDS 湘西土家族苗族自治州/XXTJZMZZZZ',
  广东省:
    '广州市/GD_GZS 韶关市/SGS 深圳市/GD_SZS 珠海市/GD_ZHS 汕头市/STS 佛山市/GD_FSS 江门市/GD_JMS 湛江市/GD_ZJS 茂名市/MMS 肇庆市/GD_ZQS 惠州市/GD_HZS 梅州市/MZS 汕尾市/SWS 河源市/GD_HYS 阳江市/YJS 清远市/GD_QYS 东莞市/GD_DZS 中山市/GD_ZSS 潮州市/GD_CZS 揭阳市/JYS 云浮市/YFS',
  天津市: '天津市/TJS',
  广西壮族自治区:
    '南宁市/NNS 柳州市/GX_LZS 桂林市/GLS 梧州市/GX_WZS 北海市/BHS 防城港市/FCGS 钦州市/GX_QZS 贵港市/GGS 玉林市/GX_YLS 百色市/GX_BSS 贺州市/GX_HZS 河池市/HCS 来宾市/LBS 崇左市/GX_CZS',
  海南省: '海口市/HKS 三亚市/HNS_SYS',
  重庆市: '重庆市/CQ_CQS',
  四川省:
    '成都市/SC_CDS 自贡市/ZGS 攀枝花市/PZHS 泸州市/SC_ZZS 德阳市/SC_DYS 绵阳市/MYS 广元市/SC_GYS 遂宁市/SNS 内江市/SC_NJS 乐山市/SC_LSS 南充市/SC_NCS 眉山市/MSS 宜宾市/YBS 广安市/GAS 达州市/SC_DZS 雅安市/SC_YAS 巴中市/SC_BZS 资阳市/SC_ZYS 阿坝藏族羌族自治州/ABCZQZZZZ 甘孜藏族自治州/GZCZZZZ 凉山彝族自治州/LSYZZZZ',
  贵州省:
    '贵阳市/GYS 六盘水市/LPSS 遵义市/GZ_ZYS 安顺市/GZ_ASS 铜仁地区/TRDQ 黔西南布依族苗族自治州/QXNBYZMZZZZ 毕节地区/BJDQ 黔东南苗族侗族自治州/QDNMZDZZZZ 黔南布依族苗族自治州/QNBYZMZZZZ',
  云南省:
    '昆明市/KMS 曲靖市/QJS 玉溪市/YXS 保山市/YN_BSS 昭通市/ZTS 丽江市/LJS 思茅市/YN_SMS 临沧市/YN_LCS 楚雄彝族自治州/CXYZZZZ 红河哈尼族彝族自治州/HHHNZYZZZZ 文山壮族苗族自治州/WSZZMZZZZ 西双版纳傣族自治州/XSBNDZZZZ 大理白族自治州/DLBZZZZ 德宏傣族景颇族自治州/DHDZJPZZZZ 怒江傈僳族自治州/NJLSZZZZ 迪庆藏族自治州/DQCZZZZ',
  西藏自治区:
    '拉萨市/XZ_LSS 昌都地区/CDDQ 山南地区/SNDQ 日喀则地区/RKZDQ 那曲地区/NQDQ 阿里地区/ALDQ 林芝地区/LZDQ',
  陕西省:
    '西安市/XAS 铜川市/TCS 宝鸡市/SX_BJS 咸阳市/SX_XYS 渭南市/WNS 延安市/SX_YAS 汉中市/SX_HZS 榆林市/SX_YLS 安康市/AKS 商洛市/SLS',
  甘肃省:
    '兰州市/GS_LZS 嘉峪关市/JYGS 金昌市/GS_JCS 白银市/BYS 天水市/GS_TSS 武威市/WWS 张掖市/GSS_ZYS 平凉市/PLS 酒泉市/JQS 庆阳市/GS_QYS 定西市/DXS 陇南市/LNS 临夏回族自治州/LXHZZZZ 甘南藏族自治州/GNCZZZZ',
  青海省:
    '西宁市/QH_XNS 海东地区/HDDQ 海北藏族自治州/HBCZZZZ 黄南藏族自治州/QH_HNCZZZZ 海南藏族自治州/HNCZZZZ 果洛藏族自治州/GLCZZZZ 玉树藏族自治州/YSCZZZZ 海西蒙古族藏族自治州/HXMGZCZZZZ',
  河北省:
    '承德市/HB_CDS 沧州市/HB_CZS 廊坊市/HB_LFS 衡水市/HB_HSS 石家庄市/SJZS 唐山市/TSS 秦皇岛市/QHDS 邯郸市/HDS 邢台市/HB_XTS 保定市/BDS 张家口市/ZJKS',
  宁夏回族自治区: '银川市/NX_YCS 石嘴山市/SZSS 吴忠市/NX_WZS 固原市/NX_GYS 中卫市/ZWS',
};

/** The codes of those whose parks can be searched. */
const open = ['GD_GZS', 'GD_ZHS', 'GD_FSS', 'GD_ZSS', 'SJZS'];

/**
 * The pair that the chooser shows and hands back to the page that opened it.
 */
interface City {
  /**
   * The part before the underscore, where there is one, keeps codes apart that would otherwise be
   * equal, such as HB_YCS and JX_YCS.
   */
  cityCode: string;
  cityName: string;
}

/** The initial of a city's own part of its code, as in "GD_ZHS". */
const letterOf = ({ cityCode }: City) => cityCode.slice(cityCode.lastIndexOf('_') + 1).charAt(0);

/**
 * Unpacks the province texts into cities, keeps the open ones and groups them by initial. With the
 * five open codes the cities come out as G, Z, F, Z and S, which gives the groups F, G, S and Z,
 * the last with 珠海市 before 中山市. "SJZS" has no underscore, so lastIndexOf gives -1, the slice
 * starts at 0 and the initial is S.
 */
function getAllCityData() {
  // The province names are dropped here; they only arrange the table. Their order still matters,
  // since it settles the order of cities within a group.
  const cities = Object.values(provinces)
    .flatMap((entries) => entries.split(' '))
    .map((entry): City => {
      // An entry must be a name and a code with one slash between them, and entries are parted by
      // single spaces. A missing code becomes an empty text, which is not among the open codes, so
      // such an entry is filtered out.
      const [cityName = '', cityCode = ''] = entry.split('/');
      return { cityCode, cityName };
    })
    .filter(({ cityCode }) => open.includes(cityCode));
  // The set removes repeated initials, here the second Z, so each letter gets one group. Sorting
  // changes just this new array.
  const letters = [...new Set(cities.map(letterOf))].sort();
  // Each letter was taken from these same cities, so no group is empty. An open code that the
  // table lacks simply adds no city.
  return letters.map((letter) => ({ letter, cities: cities.filter((city) => letterOf(city) === letter) }));
}

/** The open cities by their initials, in the order of the alphabet. */
export const openCities = getAllCityData();
