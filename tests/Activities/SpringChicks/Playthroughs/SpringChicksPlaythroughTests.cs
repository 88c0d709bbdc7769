using Mobbi.SpringChicks;

namespace Mobbi.SpringToLife.Tests;

public sealed class SpringChicksPlaythroughTests() : PlaythroughTests(SpringChicksSet.Register);
