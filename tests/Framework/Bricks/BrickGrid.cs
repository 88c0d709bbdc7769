namespace Toybox.Framework.Tests;

/// <summary>
/// Positions of bricks on the base of a test building, which is four bricks wide. A brick's position is its bottom centre.
/// </summary>
static class BrickGrid
{
    public const float FirstColumn = -1.5f;
    public const float SecondColumn = -.5f;
    public const float ThirdColumn = .5f;
    public const float FourthColumn = 1.5f;

    /// <summary>Height of the floor on which the base lies.</summary>
    public const float FloorY = -3;

    /// <summary>Height of a brick that rests on the floor. Its collider is slightly smaller than the brick.</summary>
    public const float RestingY = -3.02f;

    /// <summary>Height of the lowest row of bricks, which stand on the base.</summary>
    public const float FirstRow = -2;

    public const float SecondRow = -1;
    public const float ThirdRow = 0;
}
