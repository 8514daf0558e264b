global using Quarvel.Corvane.Ads;
global using Quarvel.Corvane.Customization;
global using Quarvel.Corvane.UserEvents;
