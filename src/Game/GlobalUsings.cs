// One game, one vocabulary: every class is known everywhere, since its parts speak of each other in circles.
global using Figwick.Animation;
global using Figwick.Battle;
global using Figwick.City;
global using Figwick.Collection;
global using Figwick.Core;
global using Figwick.Economy;
global using Figwick.Figures;
global using Figwick.Modes;
global using Figwick.Save;
global using Figwick.Services;
global using Figwick.Spare;
global using Figwick.Story;
global using Figwick.Tutorial;
global using Figwick.Ui;
global using Figwick.Versus;

global using LanguageCode = Figwick.Engine.Language;
