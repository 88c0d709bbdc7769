namespace Mobbi.Cars.Tests;

public sealed class CarsPlaythroughTests() : PlaythroughTests(CarsSet.Register);
