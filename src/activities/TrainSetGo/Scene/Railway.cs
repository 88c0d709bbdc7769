namespace Mobbi.TrainSetGo;

/// <summary>
/// Layout of the railway line. It runs from left to right through sections, and then starts again. The land beyond each end looks
/// like the land at the other end, so that the player does not see the train jump back.
/// </summary>
public static class Railway
{
    public const float SectionLength = 72;

    public const int SectionCount = 32;

    /// <summary>Length of the railway line, in units. After this distance, the land repeats.</summary>
    public const float LoopLength = SectionCount * SectionLength;

    /// <summary>Z coordinate of the track at stations.</summary>
    public const float RailsZ = 7;

    /// <summary>Z coordinate of the platform in front of the track, where riders get off.</summary>
    public const float PlatformZ = 5;

    /// <summary>Index of the railway section with the yard where the player builds the train.</summary>
    public const int MakeYourTrainSection = 4;

    /// <summary>Index of the railway section with the café and the toilet.</summary>
    public const int StationStopSection = 12;

    /// <summary>Index of the railway section with the railway station.</summary>
    public const int RailStationSection = 20;

    /// <summary>Index of the railway section with the train wash.</summary>
    public const int TrainWashSection = 28;

    /// <summary>Indices of the railway sections with stations, from left to right.</summary>
    public static IReadOnlyList<int> Stations { get; } = [MakeYourTrainSection, StationStopSection, RailStationSection, TrainWashSection];

    /// <summary>Returns the x coordinate of the middle of a railway section.</summary>
    public static float GetSectionCentreX(int section) => (section + .5f) * SectionLength;

    /// <summary>
    /// Wraps a section index that lies beyond either end of the line into the range from 0 to <see cref="SectionCount"/> - 1.
    /// </summary>
    public static int WrapSectionIndex(int section) => (section % SectionCount + SectionCount) % SectionCount;

    /// <summary>
    /// Returns the z coordinate of the track at an x coordinate, which can be beyond the ends of the line. Between two stations, the track
    /// makes one wide curve away from the camera.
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
    /// Creates the path of the train. It extends slightly beyond the line, because the train jumps to the other end before it reaches the
    /// end of the path.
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

    /// <summary>Returns the yaw of an object that faces right along the track at the given x coordinate, in degrees.</summary>
    public static float GetYaw(float x) => 90 - float.RadiansToDegrees(MathF.Atan(GetRailsZ(x + .5f) - GetRailsZ(x - .5f)));
}
