namespace Mobbi.HomeDecorating.Tests;

public sealed class HomeDecoratingTrials() : Trials(HomeDecoratingSet.Register);
