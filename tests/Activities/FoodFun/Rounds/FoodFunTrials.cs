namespace Toybox.FoodFun.Tests;

public sealed class FoodFunTrials() : Trials(FoodFunSet.Register);
