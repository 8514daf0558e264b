PRAGMA foreign_keys=OFF;
BEGIN TRANSACTION;
CREATE TABLE IF NOT EXISTS "Steps" ("Name" text primary key);
INSERT INTO Steps VALUES('Steps/001 records');
INSERT INTO Steps VALUES('Steps/002 members');
INSERT INTO Steps VALUES('Steps/002 passwords');
INSERT INTO Steps VALUES('Steps/003 files');
INSERT INTO Steps VALUES('Steps/004 names');
INSERT INTO Steps VALUES('Steps/005 ages');
INSERT INTO Steps VALUES('Steps/006 ended accounts');
CREATE TABLE IF NOT EXISTS "Records" (
    "Kind" text not null,
    "Id" text not null,
    "Version" bigint not null,
    "Text" text not null, "At" bigint not null default 0,
    primary key ("Kind", "Id")
);
INSERT INTO Records VALUES('player','94f711c6-be32-4a1f-9b13-509ff91f0c09',18,'{"createdAt":1798170057990,"createdBy":"0b19c51edb864002953933ad80371b19","name":"Player 2012587542","statistics":{"tokenChangeUserName":1,"dataVersion":10,"HonorFinishedGames":1,"HonorState":0,"qualifyingQMGames":1,"claimedRankReward":2},"currencies":{"FreeBlueprints":70},"awards":["xp400"],"paints":[],"lastAwards":{"FreeBlueprints":{"kind":"lvl","amount":50}},"gifts":{},"boostedFinds":0,"findsTakeUntil":0,"room":"392bd905-5852-49f1-ad3e-90829916ed33","lastMeeting":1798170129143,"merged":0,"lastChallenge":0,"week":300,"videos":{"day":0,"counts":{}},"unseenMatches":{"day":0,"counts":{}},"ticketDay":0,"attributes":{"ForcedNameChangeDone":""},"identities":{"Email":"bo@example.org"},"sessions":[{"hash":"ED4EB2336A7B67F26F0021BE762104E680E5F39D060C20AF8EB086272DAC3F0F","until":1798213257990}],"passwordLinks":[]}',1798170143896);
INSERT INTO Records VALUES('player','1b64552f-c89a-4979-8dac-17d3969108a4',54,'{"createdAt":1798170057993,"createdBy":"d56afc7861c94c25a1c1859f71d7cb61","name":"Skipper Ida","firstChoiceAt":1798170063531,"statistics":{"tokenChangeUserName":0,"dataVersion":29,"claimedRankReward":4,"HonorFinishedGames":1,"HonorState":0,"qualifyingQMGames":1},"currencies":{"FreeBlueprints":995,"Gold":425,"EventCoins":980,"BRGameTicket":3},"awards":["xp400","xp1200"],"paints":["5_0_0 # 1003"],"lastAwards":{"FreeBlueprints":{"kind":"lvl","amount":100},"Gold":{"kind":"xp","amount":25}},"gifts":{},"boostedFinds":0,"findsTakeUntil":0,"room":"392bd905-5852-49f1-ad3e-90829916ed33","lastMeeting":1798170129143,"merged":0,"lastChallenge":0,"week":300,"videos":{"day":0,"counts":{}},"unseenMatches":{"day":0,"counts":{}},"ticketDay":0,"attributes":{"ForcedNameChangeDone":""},"identities":{"Email":"ida@example.org"},"sessions":[{"hash":"01477217EBCF333BC759A850FCFBFE442F4F155F753548E5441CBBB5CEE9B4CF","until":1798213257993}],"passwordLinks":[]}',1798170147650);
INSERT INTO Records VALUES('lobby','V 3.1/CorvaneLobby',3,'{"rooms":[]}',1798170146771);
INSERT INTO Records VALUES('meeting','392bd905-5852-49f1-ad3e-90829916ed33/1798170129143',1,'{"number":1798170129143,"host":"94f711c6-be32-4a1f-9b13-509ff91f0c09","guest":"1b64552f-c89a-4979-8dac-17d3969108a4","hasShot":true,"gone":"1b64552f-c89a-4979-8dac-17d3969108a4","lostAt":0,"isCut":false}',1798170146730);
CREATE TABLE IF NOT EXISTS "Documents" (
    "Player" text not null,
    "Type" text not null,
    "Text" text not null, "IsShared" boolean not null default false,
    primary key ("Player", "Type")
);
INSERT INTO Documents VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','PublicPlayerData','{"profile_pub":{"p_fltrep_std":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":1,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":3,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V13"}],"p_fltrep_clc":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V13"}],"p_fltrep_rus":[{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":4,"sc_pj":"P1_V13"}],"p_exp":646,"p_cc":"US","p_at":{"t":1},"p_embl":{"id":0,"t":0},"p_id_nmplt":{"id":0},"p_id_fr":{"id":0},"p_id_outfr":{"id":0},"p_id_awtitl":{"id":0},"medals":[{"t":7,"c":"1"},{"t":34,"c":"1"},{"t":10,"c":"1"},{"t":23,"c":"1"},{"t":31,"c":"1"}],"t_upd":639337676412765647},"zpd_bprints":"KQEAAB+LCAAAAAAAAAOLrlYqLVGyMtBRSoNQyYlKVkoGSjpKxWBuakWBklW1Eog0M6mt1YEoNyRNuRFpyo1JU25ClHIdpaJkJStDuC5T0nTFAgAu0yEUKQEAAA==","zpd_stats1":"WAAAAB+LCAAAAAAAAAOrVipLLSrOzM9TslIKg7CMDJV0lNKLEgsyipWsqpUKc0GksYEBiCpXsjLUUSopVrIyMzHTUUopUbIyM7Y0NjYxsDCAg9ra2loAQaW1f1gAAAA=","zpd_stats2":"lgEAAB+LCAAAAAAAAANFkNFuwyAMRf/lPvshQVU3+UP2MlVREpdQaawMaPJQ8e+TE5IIyT6yL+aaN+Z7TI/nLxhfG5kWhAn8Ri9pBKMBYZalUh6CXbEQHqqa9s70s0PeBf4uXRRVPUOXcgQ3hJfYbhgOHOcTT0FKB4ocGDK4rQILbvSJoOP/vEZ1ou4dGOYCgtfCFYQhgXG9KOYT/RLrjXiQzBXspPChJZu7MQn4u6HttBpvheDS+gV14ULoR7ca8jaADcHaZbWc4pYl6BzTfLbmRqhN12/ZOt2vlH/VAFLhlgEAAA==","dailybattles":{"version":2,"curDailyBattles":"1","curDailyCompletedBattles":"0","lastCheck":639337536000000000,"curCollectionProgressIndex":0}}',1);
INSERT INTO Documents VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','PublicPlayerData','{"profile_pub":{"p_fltrep_std":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":1,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":3,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V3"}],"p_fltrep_clc":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V3"}],"p_fltrep_rus":[{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"id":1,"sc_pj":"P1_V3"},{"ut":5,"ft":0,"id":2,"sc_pj":"P1_V3"},{"ut":5,"ft":0,"id":3,"sc_pj":"P1_V3"},{"ut":6,"ft":0,"id":1,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":2,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"id":4,"sc_pj":"P1_V13"}],"p_exp":2223,"p_cc":"US","p_at":{"t":1},"p_embl":{"id":0,"t":0},"p_id_nmplt":{"id":0},"p_id_fr":{"id":0},"p_id_outfr":{"id":0},"p_id_awtitl":{"id":0},"medals":[{"t":29,"c":"2"},{"t":30,"c":"1"},{"t":7,"c":"2"},{"t":10,"c":"2"},{"t":23,"c":"1"},{"t":31,"c":"1"}],"t_upd":639337676066415521},"zpd_bprints":"WgIAAB+LCAAAAAAAAAOdkU0KgzAUhO8y6yx8+bE2VyldqNhtS61QEO9easZEFKl2kxDefJPJ5NKje8FnCrew1SU8Mii047F5P+B7fFct52FQQS8H9XqfXuFZw0vEzH+YPYLZiLk9WL6FCTFxCbxX3TiYGdgUk6WIJmlcAGXRchLQOQrYj0yRVw7815xzvTRg9tOvC8yWgG8oVvPrB43EfXJaAgAA","zpd_stats1":"MAMAAB+LCAAAAAAAAAONksFuwyAQRP9lzhxgl7gxH9JLVVVtqe1KTZsASg4R/15hME4qOymWYIRY5u2YM44fzn/+fMPgMStSEPB7mDOsSnPnw7i6QGk5wSAdGWBAGgK7tLGBwJtPW0QQCLPcnVypcFX19lhU18OAWwjYLry8ewvzJMX8qeco4AKvOpOcnJl5cs7yjrMfigreO3XJs72FE6OApetg1Coeq4r3oCveKJfwchz0x1/NBDkOvR5H9dNjqmGWS37X/2Gp7+Jd+ub/9k31QTTUTBxZ3ucYj90AiQK9e90PPtnnp8pSFpZNNlNtqwVsgGm4ZdZyK+tIFxx2F2VfMCqXEbXrVTH+Aqg+eVcwAwAA","zpd_stats2":"mgEAAB+LCAAAAAAAAANFkN1uwyAMhd/lXPsCmLZ1fpDdTFWUhJJUalaGaXpR8e6VIc2EZH/y7zEPrKck5+svGN+NnAVhAj/QexnBMCCs/r5RHmIAw1mDQjhr3fTKTZcX5AqFsJx8l7xWXWMnOYEN4eZDNwxg13Bc9+iYwG8NRfao92DbMOY9KgFsdEXU8X+LWhWg+mf1CovCBwiDqGr3pSf843JJW0faKUjtVpoUPkHwIXcSPPjHUHtW7bEQZql/sF1cCP04V0VLiPWYEO5VviT17wQfdZAzB+uOhC07982HOYNtKU/P/9a9mgEAAA==","dailybattles":{"version":2,"curDailyBattles":"6","curDailyCompletedBattles":"1","lastCheck":639337536000000000,"dailyBattlesFinished":true,"curCollectionProgressIndex":0}}',1);
INSERT INTO Documents VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','PrivatePlayerData','{"profile_priv":{"p_fltstp_std":{"li_u":[{"sc_pj":"P1_V13","ut":0,"ft":0,"rot":0,"x":"3","y":"4","occpdt":[{"x":"3","y":"2"},{"x":"3","y":"3"},{"x":"3","y":"4"},{"x":"3","y":"5"},{"x":"3","y":"6"}]},{"sc_pj":"P1_V13","ut":1,"ft":0,"rot":180,"x":"5","y":"7","occpdt":[{"x":"5","y":"8"},{"x":"5","y":"7"},{"x":"5","y":"6"},{"x":"5","y":"5"},{"x":"4","y":"7"},{"x":"4","y":"6"}]},{"sc_pj":"P1_V13","ut":2,"ft":0,"rot":90,"x":"8","y":"9","occpdt":[{"x":"6","y":"9"},{"x":"7","y":"9"},{"x":"8","y":"9"},{"x":"9","y":"9"}]},{"sc_pj":"P1_V13","ut":3,"ft":0,"rot":90,"x":"1","y":"6","occpdt":[{"x":"0","y":"6"},{"x":"1","y":"6"},{"x":"2","y":"6"},{"x":"1","y":"5"}]},{"sc_pj":"P1_V13","ut":4,"ft":0,"rot":270,"x":"1","y":"0","occpdt":[{"x":"2","y":"0"},{"x":"1","y":"0"},{"x":"0","y":"0"}]},{"sc_pj":"P1_V13","ut":5,"ft":0,"rot":0,"x":"0","y":"4","occpdt":[{"x":"0","y":"3"},{"x":"0","y":"4"}]}],"fst":"1"},"p_fltstp_clc":{"li_u":[{"ut":0,"ft":0,"rot":"0","x":"0","y":"7","sc_pj":"P1_V13"},{"ut":2,"ft":0,"rot":"0","x":"1","y":"8","sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"2","y":"8","id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"3","y":"8","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"4","y":"9","sc_pj":"P1_V13"}],"fst":"2"},"p_fltstp_rus":{"li_u":[{"ut":2,"ft":0,"rot":"0","x":"0","y":"8","sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"2","y":"8","id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"4","y":"8","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"6","y":"9","id":1,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"8","y":"9","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"9","y":"5","id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"1","y":"4","id":1,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"3","y":"4","id":2,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"5","y":"4","id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"7","y":"4","id":4,"sc_pj":"P1_V13"}],"fst":"3"},"rt":1,"p_diff":1},"zpd_flsetups":"HAAAAB+LCAAAAAAAAAOrViouSVGyio7VUUrOSYYwikqLQYxaALb6C6IcAAAA","hitmarkers":[{"id":0,"aCid":0,"iaCid":14}],"achievements":{"earned":[5,17,21,25,28,30,46],"fairPlay":1}}',0);
INSERT INTO Documents VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','PaintJobData','{"zpd_allPaintJobs":"fwAAAB+LCAAAAAAAAAOrVkorMVCyqlYqBVHRSgGG8WGGxkqxOkqlJYboAkboAsboAiZIAjpghgFEwhRDwkgptrYWAObABs5/AAAA","zpd_customization":"SwMAAB+LCAAAAAAAAAOrViouSVGyqlYqTc5RsoquViotUbIy0FFKg1DFyfEFWUpWSgGG8WGGxkq1OhAFhoQUGBFSYExIgQkhBaY4FcTqKKUVg1xZq6OUnJNMsu+MiHdbZgo4MIhSZ0SBV4xqdZSKSovRvTKALsVvnilZ5hnjVGdGpL2o6nDbi6qOWHtNcEeQcW0tABZD7/JLAwAA","preferredPaint":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":1,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":3,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V13"}]}',0);
INSERT INTO Documents VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','Blacklist','{}',0);
INSERT INTO Documents VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','PrivatePlayerData','{"profile_priv":{"p_fltstp_std":{"li_u":[{"sc_pj":"P1_V13","ut":0,"ft":0,"rot":0,"x":"8","y":"2","occpdt":[{"x":"8","y":"0"},{"x":"8","y":"1"},{"x":"8","y":"2"},{"x":"8","y":"3"},{"x":"8","y":"4"}]},{"sc_pj":"P1_V13","ut":1,"ft":0,"rot":270,"x":"6","y":"1","occpdt":[{"x":"7","y":"1"},{"x":"6","y":"1"},{"x":"5","y":"1"},{"x":"4","y":"1"},{"x":"6","y":"2"},{"x":"5","y":"2"}]},{"sc_pj":"P1_V13","ut":2,"ft":0,"rot":90,"x":"4","y":"6","occpdt":[{"x":"2","y":"6"},{"x":"3","y":"6"},{"x":"4","y":"6"},{"x":"5","y":"6"}]},{"sc_pj":"P1_V13","ut":3,"ft":0,"rot":270,"x":"1","y":"2","occpdt":[{"x":"2","y":"2"},{"x":"1","y":"2"},{"x":"0","y":"2"},{"x":"1","y":"3"}]},{"sc_pj":"P1_V13","ut":4,"ft":0,"rot":90,"x":"3","y":"9","occpdt":[{"x":"2","y":"9"},{"x":"3","y":"9"},{"x":"4","y":"9"}]},{"sc_pj":"P1_V3","ut":5,"ft":0,"rot":0,"x":"6","y":"6","occpdt":[{"x":"6","y":"5"},{"x":"6","y":"6"}]}],"fst":"1"},"p_fltstp_clc":{"li_u":[{"ut":0,"ft":0,"rot":"0","x":"0","y":"7","sc_pj":"P1_V13"},{"ut":2,"ft":0,"rot":"0","x":"1","y":"8","sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"2","y":"8","id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"3","y":"8","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"4","y":"9","sc_pj":"P1_V3"}],"fst":"2"},"p_fltstp_rus":{"li_u":[{"ut":2,"ft":0,"rot":"0","x":"0","y":"8","sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"2","y":"8","id":1,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"rot":"0","x":"4","y":"8","id":2,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"rot":"0","x":"6","y":"9","id":1,"sc_pj":"P1_V3"},{"ut":5,"ft":0,"rot":"0","x":"8","y":"9","id":2,"sc_pj":"P1_V3"},{"ut":5,"ft":0,"rot":"0","x":"9","y":"5","id":3,"sc_pj":"P1_V3"},{"ut":6,"ft":0,"rot":"0","x":"1","y":"4","id":1,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"3","y":"4","id":2,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"5","y":"4","id":3,"sc_pj":"P1_V13"},{"ut":6,"ft":0,"rot":"0","x":"7","y":"4","id":4,"sc_pj":"P1_V13"}],"fst":"3"},"rt":3,"p_diff":2},"zpd_flsetups":"HAAAAB+LCAAAAAAAAAOrViouSVGyio7VUUrOSYYwikqLQYxaALb6C6IcAAAA","frames":[{"id":2}],"hitmarkers":[{"id":0,"aCid":0,"iaCid":14},{"id":2,"aCid":0,"iaCid":14}],"achievements":{"earned":[1,3,4,7,9,16,17,21,25,28,30,33,45,46,47,49],"fairPlay":1}}',0);
INSERT INTO Documents VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','PaintJobData','{"zpd_allPaintJobs":"vwAAAB+LCAAAAAAAAAOrVkorMVCyqlYqBVHRSgGG8WGGxkqxOkqlJYboAkZIAjpghjlEwhhVwiI+zAwiYYKhwxBEm8aHmYBo8/gwAxBtFh9mCtFgiqEBTJuBTNRRCjCCGmAM0hhbWwsAXCGN4r8AAAA=","zpd_customization":"RgMAAB+LCAAAAAAAAAPF0TEOwjAMBdC7/NkDiQtDTsHEglCHVJWoOiDSTJHvjqDq0FAroQuTlyfnfychTB1cQvQj3DUhTnAHQj+P4NvHAIezaS+GITQDUwK2BLgEmhI4bgKG3Ah9eIcUgh/9z+VsfbR797lFlbP7m1ghPGPIm/wx6MY+Vli2TmOssVNlibXTS6xd9qzqmm+3/A6LvAAEc872RgMAAA==","preferredPaint":[{"ut":0,"ft":0,"sc_pj":"P1_V13"},{"ut":1,"ft":0,"sc_pj":"P1_V13"},{"ut":2,"ft":0,"sc_pj":"P1_V13"},{"ut":3,"ft":0,"sc_pj":"P1_V13"},{"ut":4,"ft":0,"sc_pj":"P1_V13"},{"ut":5,"ft":0,"sc_pj":"P1_V3"}]}',0);
INSERT INTO Documents VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','Blacklist','{"00000000-0000-4000-8000-000000000001":{"name":"Rude Rob"}}',0);
INSERT INTO Documents VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','MatchSummaries','{"lbData1":{"zpd_statistics":"ogIAAB+LCAAAAAAAAAONkksKwjAURfdyxxk0L7FqtiIiaGg7KUgS7ECyd8mnqZV+pJBcQss576Zv2CfUG5qHtbEu7sZR2AYocDB0UCAJhj4cHMBwt+GICAxuiv1g8hempFa/cmpaKIgzGHTjbg+roS4Vmx5+9QzGiVUyVSNZCDGSU9wh2y4nZ63h3z6nLR3vGTTNi+GreoIXvaMsejEu6aU66IfPJ4NUh1yvo/BkbDXyUlzize9hae7MznPHe/hnbio/RE316JHivkd8bUPE+w/w1o6MogIAAA==","xtra":{"hhg":"0","hdg":"0","hsg":"0"}},"friendsummary":{"lastOnline":639337669416500000,"at":1,"cc":"US","xp":2223,"lc":"EN","h_s":0,"rg":1,"battleRating":400,"weeklyBattleRatedGamesPlayed":1,"et":0,"qug":1,"zpd_chmpstats":"AgAAAB+LCAAAAAAAAAOrrgUAQ7+mowIAAAA=","gw":5,"gl":1,"avtr":{"t":1}},"lbData2":{"zpd_statistics":"gQAAAB+LCAAAAAAAAANFyzEKgDAQRNG7/HoLY6G4VxERJEQLA2rsQu4uq6IMzLxmMnFDM3u0XlEcwmJriIYGYUoodd0hnD/jeryP41NI99s0G1oEH84xBY/2lTxx1kMp5QJW14nqgQAAAA==","xtra":{"hhg":"0","hdg":"0","hsg":"0"}}}',0);
INSERT INTO Documents VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','MatchSummaries','{"lbData2":{"zpd_statistics":"gAAAAB+LCAAAAAAAAANFy8EKgCAQBNB/mfMeMsRgfyUiKLEuC6VSB/HfY0mKgeExMAVygAtO0b7BMCDsYPQWBNHBgbAkMJxV5p9yx/aIn/zVEDbFoFPI85o8eOzojdGeaq0P52pREIAAAAA=","xtra":{"hhg":"0","hdg":"0","hsg":"0"}},"friendsummary":{"lastOnline":639337669412880000,"at":1,"cc":"US","xp":646,"lc":"EN","h_s":0,"rg":1,"battleRating":400,"weeklyBattleRatedGamesPlayed":1,"et":0,"qug":1,"zpd_chmpstats":"AgAAAB+LCAAAAAAAAAOrrgUAQ7+mowIAAAA=","gw":1,"gl":0,"avtr":{"t":1}}}',0);
CREATE TABLE IF NOT EXISTS "Identities" (
    "Kind" text not null,
    "Key" text not null,
    "Player" text not null, "Password" text,
    primary key ("Kind", "Key")
);
INSERT INTO Identities VALUES('Anonymous','A05E88493E2C6197896D9AF8532E95FA18847931025E5426CCF44B80B71BF020','1b64552f-c89a-4979-8dac-17d3969108a4',NULL);
INSERT INTO Identities VALUES('Anonymous','7AEA79D7B5775DF0996F64EC6EFAFF3EE3EB83B2BB2B1DBF834C4B490AFA8A79','94f711c6-be32-4a1f-9b13-509ff91f0c09',NULL);
INSERT INTO Identities VALUES('Email','ida@example.org','1b64552f-c89a-4979-8dac-17d3969108a4','AQAAAAIAAzRQAAAAEHDAW2WvhAEX4XzzVDwJ4bHX49gpmjMRfoFQLI0AE6NCO5rcZ3lcQazwReJYD8GokQ==');
INSERT INTO Identities VALUES('Email','bo@example.org','94f711c6-be32-4a1f-9b13-509ff91f0c09','AQAAAAIAAzRQAAAAEMzvJZE2A89WR5edmHhJJSxvWg7lWtmyCTFBuogEmafKjOmchq7hrYKselfubFaquQ==');
CREATE TABLE IF NOT EXISTS "Bookings" (
    "Player" text not null,
    "Script" text not null,
    "Id" text not null,
    "Answer" text not null,
    "At" bigint not null,
    primary key ("Player", "Script", "Id")
);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','ChangeUniqueUserName','6816eb7abc6f45f4a6a26bc3e70b0d23','{"statistics":{"tokenChangeUserName":1},"uniqueName":"Player 3604815993"}',1798170059324);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','ChangeUniqueUserName','43d69efb73384755bc1cf60355fee441','{"statistics":{"tokenChangeUserName":1},"uniqueName":"Player 2012587542"}',1798170059776);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','UpdatePublicPlayerData','2414408b526e44e3bb651effe692883a','{"statistics":{"tokenChangeUserName":1,"dataVersion":1},"currencyMap":{}}',1798170059901);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','UpdatePublicPlayerData','3deab1fec3054e25a77cd03f32130df2','{"statistics":{"tokenChangeUserName":1,"dataVersion":1},"currencyMap":{}}',1798170060091);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','UpdatePublicPlayerData','14786bf8c31f4aed8f475ae02cb2c8be','{"statistics":{"tokenChangeUserName":1,"dataVersion":2},"currencyMap":{}}',1798170060183);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','UpdatePublicPlayerData','70437fef73ff486fa5f3db9901168aa3','{"statistics":{"tokenChangeUserName":1,"dataVersion":2},"currencyMap":{}}',1798170060599);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','UpdatePublicPlayerData','863f9871f6214896ba748278d989e585','{"statistics":{"tokenChangeUserName":1,"dataVersion":3},"currencyMap":{}}',1798170060638);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','entity/write','bb37efb6ba0e4f98accb195b2b06121e','{"statistics":{"dataVersion":4}}',1798170060675);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','entity/write','cb7677ae1c1a46d3878fe5ba104a0426','{"statistics":{"dataVersion":5}}',1798170060750);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','UpdateBlacklist','299f2f4fa11d4b07964d642b6a5ee2a4','{"statistics":{"dataVersion":6}}',1798170060771);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','UpdatePublicPlayerData','cc48e6425b21440eb09c4caa161d2b47','{"statistics":{"tokenChangeUserName":1,"dataVersion":3},"currencyMap":{}}',1798170061092);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','b33177daa4cc46698a590247c43a39e2','{"statistics":{"dataVersion":4}}',1798170061138);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','43898d87d6474e539702a50a02a4fb9f','{"statistics":{"dataVersion":5}}',1798170061176);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','UpdateBlacklist','b039b4b2204e46adb849bd7410eac441','{"statistics":{"dataVersion":6}}',1798170061218);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','trial/Give','8467c7ede1d94eab97986fa3bf107fd5','{"currencies":{"FreeBlueprints":1000}}',1798170062411);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','trial/Give','2ce5a27b9c3f42e086eba201bfe6ef6f','{"currencies":{"FreeBlueprints":1000,"Gold":1000}}',1798170062430);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','trial/Give','f67fa4b1b38f43379df20dd67f927b65','{"currencies":{"FreeBlueprints":1000,"Gold":1000,"EventCoins":1000}}',1798170062439);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','trial/Give','b900fd765f0d49198df51a68bf9312de','{"currencies":{"FreeBlueprints":1000,"Gold":1000,"EventCoins":1000,"BRGameTicket":3}}',1798170062442);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','15b676d70e304f319cc1228d880c8c2d','{"statistics":{"dataVersion":8}}',1798170063274);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','09778c2f948f4c459ecd9ed5dff71b10','{"statistics":{"dataVersion":9}}',1798170063332);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','ChangeUniqueUserName','21216ac7edf24e30892fc3abd19e4e4a','{"statistics":{"tokenChangeUserName":0,"dataVersion":9},"uniqueName":"Skipper Ida"}',1798170063531);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','UpdateBlacklist','ee72e1a1a65545c18452e002e6f8961c','{"statistics":{"dataVersion":10}}',1798170063646);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','b1dc5ed2c756445a92f881951f029b54','{"statistics":{"dataVersion":12}}',1798170069508);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','8fcb9531072c4d24912784ea04184878','{"statistics":{"dataVersion":14}}',1798170075580);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','b5cff04e8ab8446d87ad758e0b02778e','{"statistics":{"dataVersion":15}}',1798170075633);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','4cb0d66d8e874d9eaca069f450343448','{"statistics":{"dataVersion":17}}',1798170087481);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','a9052381eeaf4023afe9c1483ff99a6d','{"statistics":{"dataVersion":18}}',1798170087512);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','1b6e2d7e193d4a8b8c47950b63406876','{"statistics":{"dataVersion":20}}',1798170101818);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','fcd89b95d6be431d9daa180045b46aee','{"statistics":{"dataVersion":21}}',1798170102081);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','2d86f8a080dd434595f560351346096b','{"statistics":{"dataVersion":23}}',1798170115938);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','2f53938120bb47a1a775a07789331c08','{"statistics":{"dataVersion":24}}',1798170116179);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','ChampionshipStartQuickmatch','a52aa8833e0e48708daa126994467f85','{"statistics":{"tokenChangeUserName":1,"dataVersion":6},"currencyMap":{}}',1798170129953);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','UpdatePublicPlayerData','0dc0c13e3c1f4663a14a27f7b3f704aa','{"statistics":{"tokenChangeUserName":1,"dataVersion":7},"currencyMap":{}}',1798170141947);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','64f2bb4287f544cabeff4b6350306e6a','{"statistics":{"dataVersion":27}}',1798170142179);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','e06f7d6d5edb46a2b8afb2d739e5eaeb','{"statistics":{"dataVersion":28}}',1798170142196);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','entity/write','ebb0655bb88f43678332fa7729b30f80','{"statistics":{"dataVersion":9}}',1798170142230);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','entity/write','ad45f2873fa546c5b69d2613a903d30f','{"statistics":{"dataVersion":10}}',1798170142288);
INSERT INTO Bookings VALUES('94f711c6-be32-4a1f-9b13-509ff91f0c09','AwardMilestoneRewardCurrency','a54a21227a744c709dccd644050e0925','{"awarded":20,"currencyMap":{"FreeBlueprints":{"balance":20}}}',1798170143781);
INSERT INTO Bookings VALUES('1b64552f-c89a-4979-8dac-17d3969108a4','entity/write','48f847f375a54e9ba16a4cc9fb8a38c5','{"statistics":{"dataVersion":29}}',1798170147649);
CREATE TABLE IF NOT EXISTS "Members" (
    "Address" text not null primary key,
    "Version" bigint not null,
    "Status" integer not null,
    "Name" text not null,
    "StartedAt" bigint not null,
    "AliveAt" bigint not null,
    "Suspicions" text not null,
    "Url" text
);
INSERT INTO Members VALUES('',0,0,'',0,0,'',NULL);
CREATE TABLE IF NOT EXISTS "Files" (
    "Player" text not null,
    "Name" text not null,
    "Key" text not null,
    "Content" bytea not null,
    primary key ("Player", "Name")
);
CREATE TABLE IF NOT EXISTS "Names" (
    "Key" text not null primary key,
    "Player" text not null
);
INSERT INTO Names VALUES('PLAYER 2012587542','94f711c6-be32-4a1f-9b13-509ff91f0c09');
INSERT INTO Names VALUES('SKIPPER IDA','1b64552f-c89a-4979-8dac-17d3969108a4');
CREATE TABLE IF NOT EXISTS "EndedAccounts" (
    "Player" text not null primary key
);
CREATE INDEX "Identities of a player" on "Identities" ("Player");
CREATE UNIQUE INDEX "Files by key" on "Files" ("Key");
CREATE INDEX "Names of a player" on "Names" ("Player");
CREATE INDEX "Bookings by age" on "Bookings" ("At");
COMMIT;
