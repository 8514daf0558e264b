global using Quarvel.Corvane.Ads;
global using Quarvel.Corvane.Customization;
global using Quarvel.Corvane.Social;
global using Quarvel.Corvane.UserEvents;
global using ErrorDetails = System.Collections.Generic.Dictionary<string, System.Collections.Generic.List<string>>;
