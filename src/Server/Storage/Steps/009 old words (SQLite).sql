insert into "Writings" ("Player", "Kind", "Place")
select distinct json_extract(said.value, '$.player'), "Records"."Kind", "Records"."Id" from "Records" join json_each("Records"."Text", '$.said') as said
where "Records"."Kind" in ('channel', 'inbox') and json_extract(said.value, '$.player') is not null
on conflict do nothing;
