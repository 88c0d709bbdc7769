namespace Mobbi.Cars.Tests;

sealed class CarMazeRound() : AbstractMazeRound<CarMazeController>("Cars/Maze");
