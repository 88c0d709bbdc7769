namespace Mobbi.ConstructionSite.Tests;

sealed class MazeRound() : AbstractMazeRound<MazeController>("ConstructionSite/Maze");
