// What the game knows everywhere. Whatever uses it, such as its tests and tools, links this file.
global using Brinewake.Engine;
global using Quarvel.Corvane;
global using Quarvel.Corvane.Ads;
global using Quarvel.Corvane.Chat;
global using Quarvel.Corvane.Customization;
global using Quarvel.Corvane.Interface;
global using Quarvel.Corvane.Networking;
global using Quarvel.Corvane.Social;
global using Quarvel.Corvane.UserEvents;
global using Quarvel.Helpers;
global using ErrorDetails = System.Collections.Generic.Dictionary<string, System.Collections.Generic.List<string>>;
