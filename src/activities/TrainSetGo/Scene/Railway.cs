namespace Mobbi.TrainSetGo;

/// <summary>
/// Where everything lies along the rails. The line runs from left to right through stretches of land, and after the last comes the first
/// again: what lies beyond either end looks like the other end, so that nobody sees the train jump.
/// </summary>
public static class Railway
{
    public const float StretchLength = 72;

    public const int StretchCount = 32;

    /// <summary>How far it is until the land comes round.</summary>
    public const float Period = StretchCount * StretchLength;

    /// <summary>How deep in the picture the rails lie at stations, and how far in front of them people get off.⧉2</summary>
    public const float RailsZ = 7;
    public const float Platform = 5;

    /// <summary>The stretches with stations.⧉4</summary>
    public const int MakeYourTrain = 4;
    public const int StationStop = 12;
    public const int RailStation = 20;
    public const int TrainWash = 28;

    public static IReadOnlyList<int> Stations { get; } = [MakeYourTrain, StationStop, RailStation, TrainWash];

    public static float MiddleOf(int stretch) => (stretch + .5f) * StretchLength;

    /// <summary>Which stretch that is, if one counts on beyond either end.</summary>
    public static int WrapIndex(int stretch) => (stretch % StretchCount + StretchCount) % StretchCount;

    /// <summary>
    /// How deep in the picture the rails lie there, also beyond the ends. They swing out once between each two stations, so softly that
    /// any piece of them looks straight.
    /// </summary>
    public static float RailsZAt(float x)
    {
        const float Swing = 5;
        float angle = MathF.Sin((x - MiddleOf(MakeYourTrain)) / (StationStop - MakeYourTrain) / StretchLength * MathF.PI);
        return RailsZ + Swing * angle * angle;
    }

    /// <summary>The way of the train. It is a little longer than a round, for the train comes round before its end.</summary>
    public static Line CreateLine()
    {
        const float EndMargin = .004f;
        const float Length = Period / (1 - EndMargin);
        const int Pieces = 600;
        return new([.. Enumerable.Range(0, Pieces + 1).Select(static i => On(i * Length / Pieces))]);
    }

    /// <summary>The place on the rails there.</summary>
    public static Vector3 On(float x) => new(x, Tracks.Height, RailsZAt(x));

    /// <summary>Degrees that something is turned there to look along the rails.</summary>
    public static float YawAt(float x) => 90 - float.RadiansToDegrees(MathF.Atan(RailsZAt(x + .5f) - RailsZAt(x - .5f)));
}
