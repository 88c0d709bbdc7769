namespace Mobbi.TrainSetGo;

/// <summary>
/// Layout of the railway line. The line consists of sections from left to right, and loops. The land beyond each end looks like the land at
/// the other end, so that the player does not notice when the train jumps back.
/// </summary>
public static class Railway
{
    public const float SectionLength = 72;

    public const int SectionCount = 32;

    /// <summary>Length of the railway line, in units. The land repeats after this distance.</summary>
    public const float LoopLength = SectionCount * SectionLength;

    /// <summary>Z coordinate of the track at stations.</summary>
    public const float RailsZ = 7;

    /// <summary>Z coordinate of the spot on the platform where riders get off, in front of the track.</summary>
    public const float PlatformZ = 5;

    /// <summary>Index of the railway section with the building yard, where the player builds the train.</summary>
    public const int MakeYourTrainSection = 4;

    /// <summary>Index of the railway section with the café and the toilet.</summary>
    public const int StationStopSection = 12;

    /// <summary>Index of the railway section with the railway station.</summary>
    public const int RailStationSection = 20;

    /// <summary>Index of the railway section with the train wash.</summary>
    public const int TrainWashSection = 28;

    /// <summary>Indices of all railway sections with a station, from left to right.</summary>
    public static IReadOnlyList<int> Stations { get; } = [MakeYourTrainSection, StationStopSection, RailStationSection, TrainWashSection];

    /// <summary>Returns the x coordinate of a railway section's centre.</summary>
    public static float GetSectionCentreX(int section) => (section + .5f) * SectionLength;

    /// <summary>Wraps a section index around the ends of the line, into the range from 0 to <see cref="SectionCount"/> - 1.</summary>
    public static int WrapSectionIndex(int section) => (section % SectionCount + SectionCount) % SectionCount;

    /// <summary>
    /// Returns the z coordinate of the track at the given x coordinate, which can be beyond the ends of the line. Between stations, the
    /// track makes a wide curve away from the camera.
    /// </summary>
    public static float GetRailsZ(float x)
    {
        const float SwingDistance = 5;
        const int SectionsBetweenStations = StationStopSection - MakeYourTrainSection;
        float stationsPassed = (x - GetSectionCentreX(MakeYourTrainSection)) / SectionsBetweenStations / SectionLength;
        float swing = MathF.Sin(stationsPassed * MathF.PI);
        return RailsZ + SwingDistance * swing * swing;
    }

    /// <summary>
    /// Creates the path of the train. It extends slightly beyond the end of the line, because the train jumps to the other end before it
    /// reaches the end of the path.
    /// </summary>
    public static Line CreateLine()
    {
        const float OverlapFraction = .004f;
        const float LengthWithOverlap = LoopLength / (1 - OverlapFraction);
        const int PieceCount = 600;
        return new([.. Enumerable.Range(0, PieceCount + 1).Select(static i => GetRailPosition(i * LengthWithOverlap / PieceCount))]);
    }

    /// <summary>Returns the position on the track at the given x coordinate.</summary>
    public static Vector3 GetRailPosition(float x) => new(x, RailwayTracks.TrainHeight, GetRailsZ(x));

    /// <summary>Returns the yaw, in degrees, of an object that faces right along the track at the given x coordinate.</summary>
    public static float GetYaw(float x) => 90 - float.RadiansToDegrees(MathF.Atan(GetRailsZ(x + .5f) - GetRailsZ(x - .5f)));
}
