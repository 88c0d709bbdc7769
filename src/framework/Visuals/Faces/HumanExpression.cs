namespace Mobbi;

/// <summary>
/// Facial expressions: the cells of a texture atlas with four columns and eight rows. Each value is the local position of a marker that
/// selects the cell, so that animation clips can change the expression.
/// </summary>
public static class HumanExpression
{
    public static readonly Vector3 Smiling = FromCell(0, 0);
    public static readonly Vector3 Brave = FromCell(1, 0);
    public static readonly Vector3 Cool = FromCell(2, 0);
    public static readonly Vector3 Heroic = FromCell(3, 0);
    public static readonly Vector3 Confident = FromCell(0, 1);
    public static readonly Vector3 Cheeky = FromCell(1, 1);
    public static readonly Vector3 Excited = FromCell(2, 1);
    public static readonly Vector3 Mischievous = FromCell(3, 1);
    public static readonly Vector3 Happy = FromCell(0, 2);
    public static readonly Vector3 Shy = FromCell(1, 2);
    public static readonly Vector3 Embarrassed = FromCell(2, 2);
    public static readonly Vector3 Grumpy = FromCell(3, 2);
    public static readonly Vector3 Laughing = FromCell(0, 3);
    public static readonly Vector3 Screaming = FromCell(1, 3);
    public static readonly Vector3 EmbarrassedRed = FromCell(2, 3);
    public static readonly Vector3 Angry = FromCell(3, 3);
    public static readonly Vector3 ScaredNervous = FromCell(0, 4);
    public static readonly Vector3 Hungry = FromCell(1, 4);
    public static readonly Vector3 Sleeping = FromCell(2, 4);
    public static readonly Vector3 Pleased = FromCell(3, 4);
    public static readonly Vector3 InLove = FromCell(0, 5);
    public static readonly Vector3 Silly = FromCell(1, 5);
    public static readonly Vector3 Winking = FromCell(2, 5);
    public static readonly Vector3 Laughing2 = FromCell(3, 5);
    public static readonly Vector3 Singing = FromCell(0, 6);
    public static readonly Vector3 Sad = FromCell(1, 6);
    public static readonly Vector3 Tearful = FromCell(2, 6);
    public static readonly Vector3 SickWithThermometer = FromCell(3, 6);
    public static readonly Vector3 Thoughtful = FromCell(0, 7);
    public static readonly Vector3 Surprised = FromCell(1, 7);
    public static readonly Vector3 Yawning = FromCell(2, 7);
    public static readonly Vector3 Sick = FromCell(3, 7);

    /// <summary>Returns the marker position that selects a cell of the face atlas. Columns and rows count from 0 at the top left.</summary>
    public static Vector3 FromCell(int column, int row)
    {
        const float ColumnStep = -.0025f;
        const float TopRow = .0075f;
        const float RowStep = .00125f;
        return new(ColumnStep * column, TopRow - RowStep * row, 0);
    }
}
