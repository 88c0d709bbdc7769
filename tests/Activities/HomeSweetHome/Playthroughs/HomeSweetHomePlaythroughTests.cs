namespace Mobbi.HomeSweetHome.Tests;

public sealed class HomeSweetHomePlaythroughTests() : PlaythroughTests(HomeSweetHomeSet.Register);
