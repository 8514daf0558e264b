global using Brinewake.Wire;
global using Record = System.Collections.Generic.OrderedDictionary<string, object?>;
