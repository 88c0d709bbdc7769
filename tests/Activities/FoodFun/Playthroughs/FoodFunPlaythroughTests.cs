namespace Mobbi.FoodFun.Tests;

public sealed class FoodFunPlaythroughTests() : PlaythroughTests(FoodFunSet.Register);
