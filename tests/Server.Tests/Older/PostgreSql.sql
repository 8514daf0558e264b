CREATE TABLE public."Bookings" (
    "Player" text NOT NULL,
    "Script" text NOT NULL,
    "Id" text NOT NULL,
    "Answer" text NOT NULL,
    "At" bigint NOT NULL
);
CREATE TABLE public."Documents" (
    "Player" text NOT NULL,
    "Type" text NOT NULL,
    "Text" text NOT NULL,
    "IsShared" boolean DEFAULT false NOT NULL
);
CREATE TABLE public."EndedAccounts" (
    "Player" text NOT NULL
);
CREATE TABLE public."Files" (
    "Player" text NOT NULL,
    "Name" text NOT NULL,
    "Key" text NOT NULL,
    "Content" bytea NOT NULL
);
CREATE TABLE public."Identities" (
    "Kind" text NOT NULL,
    "Key" text NOT NULL,
    "Player" text NOT NULL,
    "Password" text
);
CREATE TABLE public."Members" (
    "Address" text NOT NULL,
    "Version" bigint NOT NULL,
    "Status" integer NOT NULL,
    "Name" text NOT NULL,
    "StartedAt" bigint NOT NULL,
    "AliveAt" bigint NOT NULL,
    "Suspicions" text NOT NULL,
    "Url" text
);
CREATE TABLE public."Names" (
    "Key" text NOT NULL,
    "Player" text NOT NULL
);
CREATE TABLE public."Records" (
    "Kind" text NOT NULL,
    "Id" text NOT NULL,
    "Version" bigint NOT NULL,
    "Text" text NOT NULL,
    "At" bigint DEFAULT 0 NOT NULL
);
CREATE TABLE public."Steps" (
    "Name" text NOT NULL
);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'ChangeUniqueUserName', '48770781ab52416db62dae4629dba1aa', '{"statistics":{"tokenChangeUserName":1},"uniqueName":"Player 3504026419"}', 1798170219262);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'ChangeUniqueUserName', 'db31638aa70e4bcd9136689da68f49ac', '{"statistics":{"tokenChangeUserName":1},"uniqueName":"Player 1201264273"}', 1798170219083);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'UpdatePublicPlayerData', '7ae43decb9894419876a1f592ca4501a', '{"statistics":{"tokenChangeUserName":1,"dataVersion":1},"currencyMap":{}}', 1798170219993);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'UpdatePublicPlayerData', 'f1d43b0f5153425883d8c41d803aa987', '{"statistics":{"tokenChangeUserName":1,"dataVersion":1},"currencyMap":{}}', 1798170219987);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'UpdatePublicPlayerData', '756ff2c20f4741d7a90c6c9523701653', '{"statistics":{"tokenChangeUserName":1,"dataVersion":2},"currencyMap":{}}', 1798170220961);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'UpdatePublicPlayerData', 'efd585f7ead14701b054c47a4d2a2fe4', '{"statistics":{"tokenChangeUserName":1,"dataVersion":3},"currencyMap":{}}', 1798170221201);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'UpdatePublicPlayerData', '0ac1cb33a9024ef68cb677a95243f933', '{"statistics":{"tokenChangeUserName":1,"dataVersion":2},"currencyMap":{}}', 1798170221272);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', '9ffb836b80a64e8eacb8833b8c1d8d98', '{"statistics":{"dataVersion":4}}', 1798170221245);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', '43daa1e9dffe4cb7be7cfb363b219479', '{"statistics":{"dataVersion":5}}', 1798170221322);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'UpdateBlacklist', 'a451016fb70e49199e8038ba0f059eb1', '{"statistics":{"dataVersion":6}}', 1798170221369);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'entity/write', '2ba1d68690354266b870352735c5c04a', '{"statistics":{"dataVersion":3}}', 1798170221400);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'entity/write', '3625543e70cf419186b0492c4f3c6f9b', '{"statistics":{"dataVersion":4}}', 1798170221668);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'UpdateBlacklist', '191d0920efcb4dd6a3a46ba67b6dcf5a', '{"statistics":{"dataVersion":5}}', 1798170221785);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'trial/Give', '0d174faae3b748dcb34edb99ca9be385', '{"currencies":{"FreeBlueprints":1000}}', 1798170222662);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'trial/Give', '930dada7bba14026a822830b74929bbd', '{"currencies":{"FreeBlueprints":1000,"Gold":1000}}', 1798170222689);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'trial/Give', '32af5cbfe1ca45b382e0c2b5e3a2a269', '{"currencies":{"FreeBlueprints":1000,"Gold":1000,"EventCoins":1000}}', 1798170222816);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'trial/Give', '7f3405e40ec94f18989e511a6459a375', '{"currencies":{"FreeBlueprints":1000,"Gold":1000,"EventCoins":1000,"BRGameTicket":3}}', 1798170222875);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', 'd0fca3cf089b4f208fc04a55d460f4f1', '{"statistics":{"dataVersion":8}}', 1798170223565);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', 'bb7fd68933ab488da7635b113a9f8067', '{"statistics":{"dataVersion":11}}', 1798170224233);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', '0e6c7009b3a84f8a9380b530b8df54a1', '{"statistics":{"dataVersion":10}}', 1798170224191);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'ChangeUniqueUserName', 'a6c4818f9fde4e9baf3a5262851e3730', '{"statistics":{"tokenChangeUserName":0,"dataVersion":11},"uniqueName":"Skipper Ida"}', 1798170224548);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'UpdateBlacklist', '0faa34fd22b2450d95df6948e259c462', '{"statistics":{"dataVersion":14}}', 1798170233212);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', 'f9f54f68e4ec4446bed9f5c3d4897d92', '{"statistics":{"dataVersion":19}}', 1798170258107);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', 'c674812296b64ac5a17ec9b306f9648a', '{"statistics":{"dataVersion":21}}', 1798170260035);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', 'ffb68855cd504bd1821535f62e612a85', '{"statistics":{"dataVersion":23}}', 1798170279000);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', 'ad4e700d84d745ee93ac574f536195ad', '{"statistics":{"dataVersion":26}}', 1798170291397);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', '2495b63dfbff4e5eaa9a5cc690f1de9c', '{"statistics":{"dataVersion":13}}', 1798170233178);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', 'ce924aa03d1d449faaa4c10227a68b4a', '{"statistics":{"dataVersion":16}}', 1798170244469);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', 'd6d1bcf8da4c4e4a933e5d6bc1dc71b0', '{"statistics":{"dataVersion":17}}', 1798170244488);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', 'c5cf229b502646c8b68277c0697b5635', '{"statistics":{"dataVersion":20}}', 1798170258142);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', '946232f74fa44a4fb63be93ef9ef2e2f', '{"statistics":{"dataVersion":24}}', 1798170279038);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', '27ff5e89e0004f5490b2a95ad7ffc602', '{"statistics":{"dataVersion":27}}', 1798170291430);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'ChampionshipStartQuickmatch', 'eea93bc239eb4ca6a08643a64a511a15', '{"statistics":{"tokenChangeUserName":1,"dataVersion":5},"currencyMap":{}}', 1798170305307);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', '3eec84413f5b4b35bc382d63b257bcd5', '{"statistics":{"dataVersion":30}}', 1798170322129);
INSERT INTO public."Bookings" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'entity/write', '42929e6b462c47beb8fad1ad278f80ba', '{"statistics":{"dataVersion":31}}', 1798170322169);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'UpdatePublicPlayerData', '43ad96c0dd42439aaee95613c3a1cb4e', '{"statistics":{"tokenChangeUserName":1,"dataVersion":6},"currencyMap":{}}', 1798170322385);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'entity/write', '6761fbbc15f542fc9e00fc98ba292fae', '{"statistics":{"dataVersion":8}}', 1798170322586);
INSERT INTO public."Bookings" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'AwardMilestoneRewardCurrency', '5f69583a890a47f893a4a9c6bb28d4eb', '{"awarded":20,"currencyMap":{"FreeBlueprints":{"balance":20}}}', 1798170323584);
INSERT INTO public."Documents" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'PublicPlayerData', '{"profile_pub":{"p_fltrep_std":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":1,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":3,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V13"}],"p_fltrep_clc":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V13"}],"p_fltrep_rus":[{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":4,"sc_pj":"P1_V13"}],"p_exp":422,"p_cc":"US","p_at":{"t":1},"p_embl":{"id":0,"t":0},"p_id_nmplt":{"id":0},"p_id_fr":{"id":0},"p_id_outfr":{"id":0},"p_id_awtitl":{"id":0},"medals":[{"t":10,"c":"1"},{"t":23,"c":"1"},{"t":31,"c":"1"}],"t_upd":639337679790080647},"zpd_bprints":"OwEAAB+LCAAAAAAAAAOLrlYqLVGyMtBRSoNQyYlKVkoGSjpKxWBuakWBklW1Eog0Maqt1YEoNyRNuRFpyo1JU25CmnJTshxjDlVuCFVvWBsLAAd+lzo7AQAA","zpd_stats1":"WAAAAB+LCAAAAAAAAAOrVipLLSrOzM9TslIKg7CMDJV0lNKLEgsyipWsqpUKc0GksYEBiMpRsjLUUSopVrIyMTLSUUopUbIyM7Y0NjYxsDCAg9ra2loAtE+WKFgAAAA=","zpd_stats2":"bwEAAB+LCAAAAAAAAANFj0sOwjAMRO8yay+SiAXyQdggVNGatEgEQhLKosrdkUs/smQ9OTPOeMJ4S/n+eoJx+pOzIPTgCVfJHRgGhFG+C5U2ejCsQSXcVdavT/1jhTJDJYSbNElU9YpNLglsCB/xTduC7R+7cZt2uyDnDUU2jGUXeLDRL6KufwftGkDjD2A4B0JQOIDQZjAO86zsGB5pcaSNfL96xJcmewGfLZm9LpUw5Pny5c5KuHbDnCP4CHYEiepz5mjdheCHAra1/gACUshlbwEAAA==","dailybattles":{"version":2,"curDailyBattles":"1","curDailyCompletedBattles":"0","lastCheck":639337536000000000,"curCollectionProgressIndex":0}}', true);
INSERT INTO public."Documents" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'PaintJobData', '{"zpd_allPaintJobs":"bwAAAB+LCAAAAAAAAAOrVkorMVCyqlYqBVHRSgGG8WGGxkqxOkqlJYboAkboAsboAiboAqbIArW1ACXQFhlvAAAA","zpd_customization":"SwMAAB+LCAAAAAAAAAOrViouSVGyqlYqTc5RsoquViotUbIy0FFKg1DFyfEFWUpWSgGG8WGGxkq1OhAFhoQUGBFSYExIgQkhBaY4FcTqKKUVg1xZq6OUnJNMsu+MiHdbZgo4MIhSZ0SBV4xqdZSKSovRvTKALsVvnilZ5hnjVGdGpL2o6nDbi6qOWHtNcEeQcW0tABZD7/JLAwAA","preferredPaint":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":1,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":3,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V13"}]}', false);
INSERT INTO public."Documents" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'Blacklist', '{}', false);
INSERT INTO public."Documents" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'Blacklist', '{"00000000-0000-4000-8000-000000000001":{"name":"Rude Rob"}}', false);
INSERT INTO public."Documents" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'MatchSummaries', '{"lbData1":{"zpd_statistics":"jwIAAB+LCAAAAAAAAAONkEEKwyAQRe/y1y46atLgVUoptGK6CRSVZhG8e1FjJNSWIMx8kOF93gL3glqgKU7jfNrW87hmKBAYnlDgEgwTFMQAhruLX0MPBl/jNNv1wm5p1O81mREKPQeDNv72cBrqcmL10TUwWC8OkAWdCjnHA2Sif+QQGDTfO6CfTXhXmsiOSpMcW032RXjfLEJxZgXyiIIUs4IUW2Dj4nVVcP4iJ2omJwXJ/hEFUmwKRLSRFaTYbBL5Mh5X/sYu/BA+2CDQQI8CAAA=","xtra":{"hhg":"0","hdg":"0","hsg":"0"}},"friendsummary":{"lastOnline":639337671215020000,"at":1,"cc":"US","xp":2351,"lc":"EN","h_s":0,"rg":1,"battleRating":400,"weeklyBattleRatedGamesPlayed":1,"et":0,"qug":1,"zpd_chmpstats":"AgAAAB+LCAAAAAAAAAOrrgUAQ7+mowIAAAA=","gw":6,"gl":0,"avtr":{"t":1}},"lbData2":{"zpd_statistics":"gQAAAB+LCAAAAAAAAAOrVsotULKqVirMBZHlSlZKhko6ShlKVkpGJko6SrkghrGSjlJSsZKVkpkxSLIEwcwtL4LqKIKz0opBusGsdJgxKWkl8cnFKUpW0YY6BggYW1tbCwAlLij8gQAAAA==","xtra":{"hhg":"0","hdg":"0","hsg":"0"}}}', false);
INSERT INTO public."Documents" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'PaintJobData', '{"zpd_allPaintJobs":"ygAAAB+LCAAAAAAAAAOrVkorMVCyqlYqBVHRSgGG8WGGxkqxOkqlJYboAkZIAjpghjlEwhhVwiI+zAQiYYKhA6bAAMqH0YZQHabYdYAEjEAME5DZUAFTKMNCKba2FgAhqwCHygAAAA==","zpd_customization":"RgMAAB+LCAAAAAAAAAPF0TEOwjAMBdC7/NkDiQtDTsHEglCHVJWoOiDSTJHvjqDq0FAroQuTlyfnfychTB1cQvQj3DUhTnAHQj+P4NvHAIezaS+GITQDUwK2BLgEmhI4bgKG3Ah9eIcUgh/9z+VsfbR797lFlbP7m1ghPGPIm/wx6MY+Vli2TmOssVNlibXTS6xd9qzqmm+3/A6LvAAEc872RgMAAA==","preferredPaint":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":1,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":3,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V3"}]}', false);
INSERT INTO public."Documents" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'PrivatePlayerData', '{"profile_priv":{"p_fltstp_std":{"li_u":[{"sc_pj":"P1_V13","ut":0,"ft":0,"rot":0,"x":"9","y":"4","occpdt":[{"x":"9","y":"2"},{"x":"9","y":"3"},{"x":"9","y":"4"},{"x":"9","y":"5"},{"x":"9","y":"6"}]},{"sc_pj":"P1_V13","ut":1,"ft":0,"rot":90,"x":"5","y":"1","occpdt":[{"x":"4","y":"1"},{"x":"5","y":"1"},{"x":"6","y":"1"},{"x":"7","y":"1"},{"x":"5","y":"0"},{"x":"6","y":"0"}]},{"sc_pj":"P1_V13","ut":2,"ft":0,"rot":270,"x":"1","y":"6","occpdt":[{"x":"3","y":"6"},{"x":"2","y":"6"},{"x":"1","y":"6"},{"x":"0","y":"6"}]},{"sc_pj":"P1_V13","ut":3,"ft":0,"rot":270,"x":"6","y":"6","occpdt":[{"x":"7","y":"6"},{"x":"6","y":"6"},{"x":"5","y":"6"},{"x":"6","y":"7"}]},{"sc_pj":"P1_V13","ut":4,"ft":0,"rot":180,"x":"8","y":"6","occpdt":[{"x":"8","y":"7"},{"x":"8","y":"6"},{"x":"8","y":"5"}]},{"sc_pj":"P1_V13","ut":5,"ft":0,"rot":90,"x":"3","y":"1","occpdt":[{"x":"2","y":"1"},{"x":"3","y":"1"}]}],"fst":"1"},"p_fltstp_clc":{"li_u":[{"ut":0,"ft":0,"rot":"0","x":"0","y":"7","sc_pj":"P1_V13"},{"ut":2,"ft":0,"rot":"0","x":"1","y":"8","sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"2","y":"8","id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"3","y":"8","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"4","y":"9","sc_pj":"P1_V13"}],"fst":"2"},"p_fltstp_rus":{"li_u":[{"ut":2,"ft":0,"rot":"0","x":"0","y":"8","sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"2","y":"8","id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"4","y":"8","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"6","y":"9","id":1,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"8","y":"9","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"9","y":"5","id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"1","y":"4","id":1,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"3","y":"4","id":2,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"5","y":"4","id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"7","y":"4","id":4,"sc_pj":"P1_V13"}],"fst":"3"},"rt":1,"p_diff":1},"zpd_flsetups":"HAAAAB+LCAAAAAAAAAOrViouSVGyio7VUUrOSYYwikqLQYxaALb6C6IcAAAA","hitmarkers":[{"id":0,"aCid":0,"iaCid":14}],"achievements":{"earned":[1,17,28,45],"fairPlay":1}}', false);
INSERT INTO public."Documents" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'PrivatePlayerData', '{"profile_priv":{"p_fltstp_std":{"li_u":[{"sc_pj":"P1_V13","ut":0,"ft":0,"rot":90,"x":"2","y":"4","occpdt":[{"x":"0","y":"4"},{"x":"1","y":"4"},{"x":"2","y":"4"},{"x":"3","y":"4"},{"x":"4","y":"4"}]},{"sc_pj":"P1_V13","ut":1,"ft":0,"rot":90,"x":"3","y":"9","occpdt":[{"x":"2","y":"9"},{"x":"3","y":"9"},{"x":"4","y":"9"},{"x":"5","y":"9"},{"x":"3","y":"8"},{"x":"4","y":"8"}]},{"sc_pj":"P1_V13","ut":2,"ft":0,"rot":270,"x":"4","y":"3","occpdt":[{"x":"6","y":"3"},{"x":"5","y":"3"},{"x":"4","y":"3"},{"x":"3","y":"3"}]},{"sc_pj":"P1_V13","ut":3,"ft":0,"rot":0,"x":"8","y":"1","occpdt":[{"x":"8","y":"0"},{"x":"8","y":"1"},{"x":"8","y":"2"},{"x":"9","y":"1"}]},{"sc_pj":"P1_V13","ut":4,"ft":0,"rot":180,"x":"4","y":"1","occpdt":[{"x":"4","y":"2"},{"x":"4","y":"1"},{"x":"4","y":"0"}]},{"sc_pj":"P1_V3","ut":5,"ft":0,"rot":180,"x":"1","y":"1","occpdt":[{"x":"1","y":"2"},{"x":"1","y":"1"}]}],"fst":"1"},"p_fltstp_clc":{"li_u":[{"ut":0,"ft":0,"rot":"0","x":"0","y":"7","sc_pj":"P1_V13"},{"ut":2,"ft":0,"rot":"0","x":"1","y":"8","sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"2","y":"8","id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"3","y":"8","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"4","y":"9","sc_pj":"P1_V3"}],"fst":"2"},"p_fltstp_rus":{"li_u":[{"ut":2,"ft":0,"rot":"0","x":"0","y":"8","sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"2","y":"8","id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"4","y":"8","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"6","y":"9","id":1,"sc_pj":"P1_V3"},{"ut":5,"ft":0,"rot":"0","x":"8","y":"9","id":2,"sc_pj":"P1_V3"},{"ut":5,"ft":0,"rot":"0","x":"9","y":"5","id":3,"sc_pj":"P1_V3"},{"ut":6,"ft":0,"rot":"0","x":"1","y":"4","id":1,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"3","y":"4","id":2,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"5","y":"4","id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"7","y":"4","id":4,"sc_pj":"P1_V13"}],"fst":"3"},"rt":1,"p_diff":2},"zpd_flsetups":"HAAAAB+LCAAAAAAAAAOrViouSVGyio7VUUrOSYYwikqLQYxaALb6C6IcAAAA","frames":[{"id":2}],"hitmarkers":[{"id":0,"aCid":0,"iaCid":14},{"id":2,"aCid":0,"iaCid":14}],"achievements":{"earned":[1,2,4,5,6,7,9,16,17,21,25,28,33,45,46,47,49],"fairPlay":1}}', false);
INSERT INTO public."Documents" VALUES ('6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'PublicPlayerData', '{"profile_pub":{"p_fltrep_std":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":1,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":3,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V3"}],"p_fltrep_clc":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V3"}],"p_fltrep_rus":[{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"id":1,"sc_pj":"P1_V3"},{"ut":5,"ft":0,"id":2,"sc_pj":"P1_V3"},{"ut":5,"ft":0,"id":3,"sc_pj":"P1_V3"},{"ut":6,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":4,"sc_pj":"P1_V13"}],"p_exp":2351,"p_cc":"US","p_at":{"t":1},"p_embl":{"id":0,"t":0},"p_id_nmplt":{"id":0},"p_id_fr":{"id":0},"p_id_outfr":{"id":0},"p_id_awtitl":{"id":0},"medals":[{"t":30,"c":"1"},{"t":33,"c":"1"},{"t":29,"c":"2"},{"t":6,"c":"2"},{"t":7,"c":"1"},{"t":10,"c":"2"},{"t":34,"c":"1"},{"t":23,"c":"1"},{"t":31,"c":"1"}],"t_upd":639337679484400038},"zpd_bprints":"uQIAAB+LCAAAAAAAAAOdkcEKwjAQRP9lzjlkkyxofkU8aNGrohaE0n8X293abgi0XhLCzNtMJocO7QvZO1zHrTkhw8PhORwv7ztyh+8aYux7N/ppoz+s8zs8GmSasPgflrZgacJ4DbYTjC1GghH/wNu5HYTZgJRsiUHAKBwZPepgq/ulXvBSOtd40UmTh5pBbygMknCvOhtdqqm+QP63GkCrLSs6fgBfo0c5uQIAAA==","zpd_stats1":"HQMAAB+LCAAAAAAAAAONks1OxCAUhd/lrO+CC5SpPIgbY4yKbV1URyAziwnvboD+pLFj2iZwErj9Tr70hsuHD5/fX7B4rEkyCOEMe4PjvHYhlt1HmbcrLPKVARZSgzDCQrUgvIV81BoQ4hrHq58m/JJ6d5lS18PCSBBcF1/eg4N9ErS+/JwIPqoDZMViJtd4gMz8HzklgpNbB3y3iWzmJrrhuUmNe022RaTZLcJ5rQr0EQUlxjXugbswbBSc/pALlQq5KCj2jyjQalGgso2qoMTdJpmv8/DKX9gzPxF6/3oeQqbW/1IJMVVoKoNPUhBchDXqQSktWrE8+QM/43aM65hRfH8qpV8h1cSaHQMAAA==","zpd_stats2":"kgEAAB+LCAAAAAAAAANFkMFuwyAQRP9lznvAuKmq/ZBeqsiKTbAj1Q1lqX2I+PdqCSZCgidmd5jlge0a5Xb/AePzSbYDYQY/cHEygWFA2NxeKY3Bg2HNCZlw07r50ObvA1KBTFivbohOq+5hkBTBhvDn/DCOYPvEaQN3FWMrEGm3zjUMqaF4sNEngtr/rrprEs2/aMQ3EFaFHoRRwHjvVUwvXPdYO2IjL9pdaD5snE/DJA781ZF5rXMmLFL+oE6cCZdpKYlWH8A9wfu9ZJao54ngghpZ89HZM6GqftHJcv4HFqfEa5IBAAA=","dailybattles":{"version":2,"curDailyBattles":"6","curDailyCompletedBattles":"1","lastCheck":639337536000000000,"dailyBattlesFinished":true,"curCollectionProgressIndex":0}}', true);
INSERT INTO public."Documents" VALUES ('18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'MatchSummaries', '{"lbData2":{"zpd_statistics":"dwAAAB+LCAAAAAAAAANFi0EKgCAUBe8yaxcprv5VIoIQa6FQ6k68exiVPHgMA1OJJ1K5Yv+AoFEcCMagiB0sii0j2MeVgTGkt0g/+f1rnC9r9g6ZtZrGltbaDUvFU493AAAA","xtra":{"hhg":"0","hdg":"0","hsg":"0"}},"friendsummary":{"lastOnline":639337671218260000,"at":1,"cc":"US","xp":422,"lc":"EN","h_s":0,"rg":1,"battleRating":400,"weeklyBattleRatedGamesPlayed":1,"et":0,"qug":1,"zpd_chmpstats":"AgAAAB+LCAAAAAAAAAOrrgUAQ7+mowIAAAA=","gw":0,"gl":1,"avtr":{"t":1}}}', false);
INSERT INTO public."Identities" VALUES ('Anonymous', '2D4060123CDC875177407C46C0145D4C8690F3A30661EA4106BF85AF1A34BA3E', '18dbc90c-3bea-46e0-82f9-fd8bbb00040e', NULL);
INSERT INTO public."Identities" VALUES ('Anonymous', 'CC32373A3BDB9D663BDFB4AA3AC36D7D89D0B0C8EBEE31F5726D4BF4A3DA2EE3', '6bbedcf0-34de-44af-b49e-e49dfcc0cba9', NULL);
INSERT INTO public."Identities" VALUES ('Email', 'ida@example.org', '6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 'AQAAAAIAAzRQAAAAEKi4JSxmbLYCocJ9U8zcgwlc/p+WLB3eSOBT8LaJ5PmQrTAx9s7n7ccz2GN47tHAKA==');
INSERT INTO public."Identities" VALUES ('Email', 'bo@example.org', '18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 'AQAAAAIAAzRQAAAAEAlFC7qfP/gA90tk4Bp7DrH+R3dIdcuOcD70OdqRKz5wXTjYRrZNeomTsKTwW1ca9A==');
INSERT INTO public."Members" VALUES ('', 4, 0, '', 0, 0, '', NULL);
INSERT INTO public."Members" VALUES ('127.0.0.1:20904@157175011', 4, 6, 'Silo_829b1', 639337670119649243, 639337671301881471, '127.0.0.1:20904@157175011/639337671301881471', 'http://127.0.0.1:42410');
INSERT INTO public."Names" VALUES ('PLAYER 1201264273', '18dbc90c-3bea-46e0-82f9-fd8bbb00040e');
INSERT INTO public."Names" VALUES ('SKIPPER IDA', '6bbedcf0-34de-44af-b49e-e49dfcc0cba9');
INSERT INTO public."Records" VALUES ('presence', '6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 1, '{}', 1798170220316);
INSERT INTO public."Records" VALUES ('presence', '18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 1, '{}', 1798170221190);
INSERT INTO public."Records" VALUES ('player', '18dbc90c-3bea-46e0-82f9-fd8bbb00040e', 16, '{"createdAt":1798170217933,"createdBy":"25cdb6783d8b4223adbd9863bc7c1aac","name":"Player 1201264273","statistics":{"tokenChangeUserName":1,"dataVersion":8,"HonorFinishedGames":1,"HonorState":0,"qualifyingQMGames":1,"claimedRankReward":2},"currencies":{"FreeBlueprints":70},"awards":["xp400"],"paints":[],"lastAwards":{"FreeBlueprints":{"kind":"lvl","amount":50}},"gifts":{},"boostedFinds":0,"findsTakeUntil":0,"room":"21b863d9-abab-4192-94a3-7bf0d9935d84","lastMeeting":1798170304147,"merged":0,"lastChallenge":0,"week":300,"videos":{"day":0,"counts":{}},"unseenMatches":{"day":0,"counts":{}},"ticketDay":0,"attributes":{"ForcedNameChangeDone":""},"identities":{"Email":"bo@example.org"},"sessions":[{"hash":"FE8D449422A7300FA950DD423BDCBC08109839852ABB3E08F3CBD19ADCDB38DB","until":1798213417933}],"passwordLinks":[]}', 1798170323813);
INSERT INTO public."Records" VALUES ('lobby', 'V 3.1/CorvaneLobby', 3, '{"rooms":[]}', 1798170327071);
INSERT INTO public."Records" VALUES ('player', '6bbedcf0-34de-44af-b49e-e49dfcc0cba9', 56, '{"createdAt":1798170217938,"createdBy":"16862cfd33384e4d85f215d3d0cfbbed","name":"Skipper Ida","firstChoiceAt":1798170224548,"statistics":{"tokenChangeUserName":0,"dataVersion":31,"claimedRankReward":4,"HonorFinishedGames":1,"HonorState":0,"qualifyingQMGames":1},"currencies":{"FreeBlueprints":995,"Gold":425,"EventCoins":980,"BRGameTicket":3},"awards":["xp400","xp1200"],"paints":["5_0_0 # 1003"],"lastAwards":{"FreeBlueprints":{"kind":"lvl","amount":100},"Gold":{"kind":"xp","amount":25}},"gifts":{},"boostedFinds":0,"findsTakeUntil":0,"room":"21b863d9-abab-4192-94a3-7bf0d9935d84","lastMeeting":1798170304147,"merged":0,"lastChallenge":0,"week":300,"videos":{"day":0,"counts":{}},"unseenMatches":{"day":0,"counts":{}},"ticketDay":0,"attributes":{"ForcedNameChangeDone":""},"identities":{"Email":"ida@example.org"},"sessions":[{"hash":"EEE428AF69194ED9D64C1ECAC42127162FE81FB74AF9C31D8615A8EEC6A432F6","until":1798213417938}],"passwordLinks":[]}', 1798170322170);
INSERT INTO public."Records" VALUES ('meeting', '21b863d9-abab-4192-94a3-7bf0d9935d84/1798170304147', 1, '{"number":1798170304147,"host":"18dbc90c-3bea-46e0-82f9-fd8bbb00040e","guest":"6bbedcf0-34de-44af-b49e-e49dfcc0cba9","hasShot":true,"gone":"6bbedcf0-34de-44af-b49e-e49dfcc0cba9","lostAt":0,"isCut":false}', 1798170327020);
INSERT INTO public."Steps" VALUES ('Steps/001 records');
INSERT INTO public."Steps" VALUES ('Steps/002 members');
INSERT INTO public."Steps" VALUES ('Steps/002 passwords');
INSERT INTO public."Steps" VALUES ('Steps/003 files');
INSERT INTO public."Steps" VALUES ('Steps/004 names');
INSERT INTO public."Steps" VALUES ('Steps/005 ages');
INSERT INTO public."Steps" VALUES ('Steps/006 ended accounts');
ALTER TABLE ONLY public."Bookings"
    ADD CONSTRAINT "Bookings_pkey" PRIMARY KEY ("Player", "Script", "Id");
ALTER TABLE ONLY public."Documents"
    ADD CONSTRAINT "Documents_pkey" PRIMARY KEY ("Player", "Type");
ALTER TABLE ONLY public."EndedAccounts"
    ADD CONSTRAINT "EndedAccounts_pkey" PRIMARY KEY ("Player");
ALTER TABLE ONLY public."Files"
    ADD CONSTRAINT "Files_pkey" PRIMARY KEY ("Player", "Name");
ALTER TABLE ONLY public."Identities"
    ADD CONSTRAINT "Identities_pkey" PRIMARY KEY ("Kind", "Key");
ALTER TABLE ONLY public."Members"
    ADD CONSTRAINT "Members_pkey" PRIMARY KEY ("Address");
ALTER TABLE ONLY public."Names"
    ADD CONSTRAINT "Names_pkey" PRIMARY KEY ("Key");
ALTER TABLE ONLY public."Records"
    ADD CONSTRAINT "Records_pkey" PRIMARY KEY ("Kind", "Id");
ALTER TABLE ONLY public."Steps"
    ADD CONSTRAINT "Steps_pkey" PRIMARY KEY ("Name");
CREATE INDEX "Bookings by age" ON public."Bookings" USING btree ("At");
CREATE UNIQUE INDEX "Files by key" ON public."Files" USING btree ("Key");
CREATE INDEX "Identities of a player" ON public."Identities" USING btree ("Player");
CREATE INDEX "Names of a player" ON public."Names" USING btree ("Player");
