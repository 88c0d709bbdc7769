namespace Mobbi.UnderTheSea.Tests;

public sealed class UnderTheSeaTrials() : Trials(UnderTheSeaSet.Register);
