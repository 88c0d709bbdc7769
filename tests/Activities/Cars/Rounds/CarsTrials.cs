namespace Mobbi.Cars.Tests;

public sealed class CarsTrials() : Trials(CarsSet.Register);
