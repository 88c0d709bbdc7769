namespace Mobbi.RescueAdventure.Tests;

public sealed class RescueAdventureTrials() : Trials(RescueAdventureSet.Register);
