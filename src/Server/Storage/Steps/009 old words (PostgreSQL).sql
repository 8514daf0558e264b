insert into "Writings" ("Player", "Kind", "Place")
select distinct said->>'player', "Kind", "Id" from "Records" cross join lateral json_array_elements("Text"::json->'said') as said
where "Kind" in ('channel', 'inbox') and said->>'player' is not null
on conflict do nothing;
