using Mobbi.AlienWorlds;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class AlienWorldsTrials() : Trials(AlienWorldsSet.Register);
