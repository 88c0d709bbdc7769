namespace Mobbi.HomeDecorating.Tests;

public sealed class HomeDecoratingPlaythroughTests() : PlaythroughTests(HomeDecoratingSet.Register);
