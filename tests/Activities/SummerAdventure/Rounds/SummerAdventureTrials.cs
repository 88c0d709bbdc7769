namespace Mobbi.SummerAdventure.Tests;

public sealed class SummerAdventureTrials() : Trials(SummerAdventureSet.Register);
