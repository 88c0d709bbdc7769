using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class FarmPlaythroughTests() : PlaythroughTests(FarmSet.Register);
