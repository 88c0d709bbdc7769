namespace Mobbi.ConstructionSite.Tests;

public sealed class ConstructionSiteTrials() : Trials(ConstructionSiteSet.Register);
