using Figwick.Game.Tests.Monkeys;
using Figwick.Game.Tests.Save;

// What this program does when a test starts it for itself, to see how it ends.
switch (args)
{
    case ["save", var folder, var moment]: SavingGame.Run(folder, int.Parse(moment)); break;
    case ["play", var seed, .. var folders]: MortalMonkey.Run(int.Parse(seed), folders); break;
    case ["forsaken", var folder]: ForsakenGame.Run(folder); break;
}
