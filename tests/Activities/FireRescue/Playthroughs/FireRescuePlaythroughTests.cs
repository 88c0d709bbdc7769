namespace Mobbi.FireRescue.Tests;

public sealed class FireRescuePlaythroughTests() : PlaythroughTests(FireRescueSet.Register);
