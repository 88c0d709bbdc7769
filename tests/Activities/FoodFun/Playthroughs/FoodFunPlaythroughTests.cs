namespace Toybox.FoodFun.Tests;

public sealed class FoodFunPlaythroughTests() : PlaythroughTests(FoodFunSet.Register);
