using Mobbi.WorldAnimals;

namespace Toybox.Activities.Tests;

public sealed class WorldAnimalsTrials() : Trials(WorldAnimalsSet.Register);
