namespace Toybox.Toys.Parts;

/// <summary>
/// Brick in a wall. Its left end and length are in cells, each one peg wide. The course is the index of its row, from the bottom.
/// </summary>
readonly record struct WallBrick(int Left, int Length, int Course);

/// <summary>Layout of the bricks in a wall in running bond, where the vertical joints of neighbouring courses are staggered.</summary>
sealed class WallPlan(int width, int height, bool interlock, WallOpening[] openings)
{
    /// <summary>Length of a full brick, in cells.</summary>
    const int BrickLength = 3;

    /// <summary>Returns all bricks of the wall, course by course from the bottom, each from left to right.</summary>
    public IEnumerable<WallBrick> GetBricks() => Enumerable.Range(0, height).SelectMany(GetCourse);

    IEnumerable<WallBrick> GetCourse(int course)
    {
        bool isOffset = course % 2 == 1;
        int wallStart = interlock && isOffset ? 1 : 0;
        int wallEnd = width - wallStart;
        int start = wallStart;
        while (start < wallEnd)
        {
            // Every second row begins with a shorter brick.
            bool isCut = start == wallStart && !isOffset;
            int maxLength = isCut ? BrickLength - 1 : BrickLength;
            int length = MeasureBrick(start, Math.Min(start + maxLength, wallEnd), course);
            if (length > 0) yield return new(start, length, course);
            start += Math.Max(length, 1);
        }
    }

    /// <summary>
    /// Returns the number of cells from the start to the next opening or the given end, whichever comes first. 0 if the start is in an
    /// opening.
    /// </summary>
    int MeasureBrick(int start, int maxEnd, int course)
    {
        int end = start;
        while (end < maxEnd && !IsOpen(end, course)) end++;
        return end - start;
    }

    bool IsOpen(int cell, int course) => Array.Exists(openings, opening => opening.Contains(cell, course));
}
