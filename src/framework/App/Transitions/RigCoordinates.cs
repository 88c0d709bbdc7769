namespace Mobbi;

/// <summary>
/// Places of the rig as one number, and back: 0 at the first sub-scene, 1 at the second. The sub-scenes stand in a row; the number goes on
/// beyond both ends for the way round from the last to the first.
/// </summary>
static class RigCoordinates
{
    /// <param name="places">Of each sub-scene; none for one that is not there.</param>
    /// <param name="x">Where the camera stands.</param>
    /// <param name="loop">Units for the way round.</param>
    /// <returns>None between two sub-scenes of which one is not there.</returns>
    public static float? ValueAt(ReadOnlySpan<RigPose?> places, float x, float loop)
    {
        int last = places.Length - 1;
        if (places[0] is { } first && x <= first.Camera.X) return (x - first.Camera.X) / loop;
        if (places[last] is { } end && x >= end.Camera.X) return (x - end.Camera.X) / loop + last;

        int low = 0;
        int height = last;
        while (low <= last && places[low] is null) low++;
        while (height >= 0 && places[height] is null) height--;
        if (low > height) return null;
        if (places[low] is { } lowest && x <= lowest.Camera.X) return low;
        if (places[height] is { } highest && x >= highest.Camera.X) return height;
        for (int i = low; i < height; i++)
            if (places[i] is { } left && places[i + 1] is { } right && x > left.Camera.X && x <= right.Camera.X)
                return i + (x - left.Camera.X) / (right.Camera.X - left.Camera.X);
        return null;
    }

    /// <returns>None if it is on the way to a sub-scene that is not there.</returns>
    public static RigPose? PoseAt(ReadOnlySpan<RigPose?> places, float value, float loop)
    {
        int last = places.Length - 1;
        value = value.Wrapped(places.Length);
        int at = Math.Min((int)value, last);
        float progress = value - at;
        if (progress == 0) return places[at];
        if (at < last) return places[at] is { } left && places[at + 1] is { } right ? RigPose.Lerp(left, right, progress) : null;
        if (places[last] is not { } end || places[0] is not { } first) return null;

        // Height and depth change evenly on the way round, and halfway the rig jumps to the other end of the row.
        var place = RigPose.Lerp(end, first, progress);
        var near = progress < .5f ? end.Moved(progress * loop, progress * loop) : first.Moved((progress - 1) * loop, (progress - 1) * loop);
        return new(place.Camera with { X = near.Camera.X }, place.Pivot with { X = near.Pivot.X });
    }

    /// <summary>How far the rig jumps from one end of the row to the other, so that nobody sees a difference.</summary>
    public static RigPose Jump(RigPose first, RigPose last, float loop) =>
        new(new(last.Camera.X + loop - first.Camera.X, 0, 0), new(last.Pivot.X + loop - first.Pivot.X, 0, 0));
}
