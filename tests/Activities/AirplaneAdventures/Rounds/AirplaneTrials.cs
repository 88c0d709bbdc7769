namespace Mobbi.AirplaneAdventures.Tests;

public sealed class AirplaneTrials() : Trials(AirplaneAdventuresSet.Register);
