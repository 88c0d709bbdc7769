namespace Mobbi.CreativeBuilding;

/// <summary>
/// Spaces out the loose bricks in a row without overlaps. Each brick gets the average of two solutions: one pushes bricks to the right, the
/// other to the left.
/// </summary>
sealed class LooseBrickSpacing(int maxBrickCount)
{
    /// <summary>Gap between neighbouring bricks in the row, in units.</summary>
    const float BrickGap = .14f;

    /// <summary>X coordinates of the brick centres in the solution that pushes bricks to the right.</summary>
    readonly float[] centresPushedRight = new float[maxBrickCount];

    /// <summary>X coordinates of the brick centres in the solution that pushes bricks to the left.</summary>
    readonly float[] centresPushedLeft = new float[maxBrickCount];

    /// <summary>Returns the total width of the bricks in a row, including the gaps, in units.</summary>
    public static float GetTotalWidth(IReadOnlyList<ModelBrick> bricks)
    {
        float width = 0;
        for (int i = 0; i < bricks.Count; i++) width += GetWidth(bricks[i]);
        return width;
    }

    static float GetWidth(ModelBrick brick) => brick.box.Size.X * brick.LooseScale + BrickGap;

    /// <summary>Calculates positions without overlaps for the bricks. Read them with <see cref="GetCentre"/>.</summary>
    /// <param name="bricks">Loose bricks, from left to right.</param>
    /// <param name="middle">X coordinate of the row's centre.</param>
    /// <param name="halfLength">Half the length of the row, in units.</param>
    public void MoveApart(List<ModelBrick> bricks, float middle, float halfLength)
    {
        PushApart(bricks, centresPushedRight, middle, halfLength, direction: 1);
        PushApart(bricks, centresPushedLeft, middle, halfLength, direction: -1);
    }

    /// <summary>Resolves overlaps by pushing the bricks in one direction.</summary>
    /// <param name="centres">Receives the x coordinates of the brick centres.</param>
    /// <param name="direction">Push direction: 1 for right, -1 for left.</param>
    /// <param name="middle">X coordinate of the row's centre.</param>
    /// <param name="halfLength">Half the length of the row, in units.</param>
    static void PushApart(List<ModelBrick> bricks, float[] centres, float middle, float halfLength, int direction)
    {
        // Positions are measured in the direction in which the bricks are pushed.
        float rowEnd = direction * middle + halfLength;
        float minStart = direction * middle - halfLength;
        float remainingWidth = GetTotalWidth(bricks);
        for (int step = 0; step < bricks.Count; step++)
        {
            int i = direction > 0 ? step : bricks.Count - 1 - step;
            float width = GetWidth(bricks[i]);
            float start = MathF.Max(direction * bricks[i].CentreX - width / 2, minStart);
            start = MathF.Min(start, rowEnd - remainingWidth);
            centres[i] = direction * (start + width / 2);
            minStart = start + width;
            remainingWidth -= width;
        }
    }

    /// <summary>Returns the x coordinate of a brick's centre, as last calculated by <see cref="MoveApart"/>.</summary>
    public float GetCentre(int index) => (centresPushedRight[index] + centresPushedLeft[index]) / 2;
}
