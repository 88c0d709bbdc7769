namespace Mobbi.Treehouse.Tests;

public sealed class TreehousePlaythroughTests() : PlaythroughTests(TreehouseSet.Register);
