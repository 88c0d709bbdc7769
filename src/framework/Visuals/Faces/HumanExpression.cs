namespace Mobbi;

/// <summary>
/// The printed faces, as places of the little mark that a face reads. They are four to a row: a step along x is the next one in the row, a
/// step down along y the next row.
/// </summary>
public static class HumanExpression
{
    public static readonly Vector3
        Smiling = At(0, 0), Brave = At(1, 0), Cool = At(2, 0), Heroic = At(3, 0),
        Confident = At(0, 1), Cheeky = At(1, 1), Excited = At(2, 1), Mischievous = At(3, 1),
        Happy = At(0, 2), Shy = At(1, 2), Embarrassed = At(2, 2), Grumpy = At(3, 2),
        Laughing = At(0, 3), Screaming = At(1, 3), EmbarrassedRed = At(2, 3), Angry = At(3, 3),
        ScaredNervous = At(0, 4), Hungry = At(1, 4), Sleeping = At(2, 4), Pleased = At(3, 4),
        InLove = At(0, 5), Silly = At(1, 5), Winking = At(2, 5), Laughing2 = At(3, 5),
        Singing = At(0, 6), Sad = At(1, 6), Tearful = At(2, 6), SickWithThermometer = At(3, 6),
        Thoughtful = At(0, 7), Surprised = At(1, 7), Yawning = At(2, 7), Sick = At(3, 7);

    /// <summary>The place of a face, counted from the upper left.</summary>
    public static Vector3 At(int column, int row) => new(-.0025f * column, .0075f - .00125f * row, 0);
}
