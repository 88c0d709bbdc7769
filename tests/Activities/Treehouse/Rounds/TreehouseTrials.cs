namespace Mobbi.Treehouse.Tests;

public sealed class TreehouseTrials() : Trials(TreehouseSet.Register);
