global using Record = System.Collections.Generic.OrderedDictionary<string, object?>;
