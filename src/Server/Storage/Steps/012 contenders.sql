create table "Contenders" (
    "Player" text not null primary key,
    "Host" text null,
    "Tournament" text null,
    "At" bigint not null,
    "Version" bigint not null,
    "WonOfFour" integer not null,
    "WonOfEight" integer not null,
    "IsOver" boolean not null
);

create index "Contenders by tournament" on "Contenders" ("Tournament");
