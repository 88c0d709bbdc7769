namespace Mobbi.AnimalNurturing.Tests;

public sealed class AnimalNurturingTrials() : Trials(AnimalNurturingSet.Register);
