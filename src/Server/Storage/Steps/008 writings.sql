create table "Writings" (
    "Player" text not null,
    "Kind" text not null,
    "Place" text not null,
    primary key ("Player", "Kind", "Place")
);

create index "Writings by place" on "Writings" ("Kind", "Place");

insert into "Writings" ("Player", "Kind", "Place")
select substr("Id", 22, 36), "Kind", "Id" from "Records" where "Kind" = 'channel' and "Id" like 'brinewake:dy:whisper!_%' escape '!'
union select substr("Id", 59, 36), "Kind", "Id" from "Records" where "Kind" = 'channel' and "Id" like 'brinewake:dy:whisper!_%' escape '!';
