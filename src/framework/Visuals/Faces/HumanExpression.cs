namespace Mobbi;

/// <summary>
/// Expressions of faces, as local positions of the marker that selects them. The face texture has four columns and eight rows.
/// </summary>
public static class HumanExpression
{
    public static readonly Vector3 Smiling = At(0, 0);
    public static readonly Vector3 Brave = At(1, 0);
    public static readonly Vector3 Cool = At(2, 0);
    public static readonly Vector3 Heroic = At(3, 0);
    public static readonly Vector3 Confident = At(0, 1);
    public static readonly Vector3 Cheeky = At(1, 1);
    public static readonly Vector3 Excited = At(2, 1);
    public static readonly Vector3 Mischievous = At(3, 1);
    public static readonly Vector3 Happy = At(0, 2);
    public static readonly Vector3 Shy = At(1, 2);
    public static readonly Vector3 Embarrassed = At(2, 2);
    public static readonly Vector3 Grumpy = At(3, 2);
    public static readonly Vector3 Laughing = At(0, 3);
    public static readonly Vector3 Screaming = At(1, 3);
    public static readonly Vector3 EmbarrassedRed = At(2, 3);
    public static readonly Vector3 Angry = At(3, 3);
    public static readonly Vector3 ScaredNervous = At(0, 4);
    public static readonly Vector3 Hungry = At(1, 4);
    public static readonly Vector3 Sleeping = At(2, 4);
    public static readonly Vector3 Pleased = At(3, 4);
    public static readonly Vector3 InLove = At(0, 5);
    public static readonly Vector3 Silly = At(1, 5);
    public static readonly Vector3 Winking = At(2, 5);
    public static readonly Vector3 Laughing2 = At(3, 5);
    public static readonly Vector3 Singing = At(0, 6);
    public static readonly Vector3 Sad = At(1, 6);
    public static readonly Vector3 Tearful = At(2, 6);
    public static readonly Vector3 SickWithThermometer = At(3, 6);
    public static readonly Vector3 Thoughtful = At(0, 7);
    public static readonly Vector3 Surprised = At(1, 7);
    public static readonly Vector3 Yawning = At(2, 7);
    public static readonly Vector3 Sick = At(3, 7);

    /// <summary>Returns the marker position for a column and a row of the face texture, counted from 0 at the upper left.</summary>
    public static Vector3 At(int column, int row) => new(-.0025f * column, .0075f - .00125f * row, 0);
}
