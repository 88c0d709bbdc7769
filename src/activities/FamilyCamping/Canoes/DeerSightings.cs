namespace Mobbi.FamilyCamping;

/// <summary>Occasionally shows a family of deer on the riverbank. The deer appear and disappear only while off-screen.</summary>
sealed class DeerSightings(Transform deer)
{
    const float Probability = .2f;

    /// <summary>Interval between attempts to show the deer, in seconds.</summary>
    const float Interval = 3;

    float timeUntilNextAttempt;

    /// <summary>
    /// Shows the deer at random times, and hides them once they have scrolled off-screen. Call once per frame while the scenery scrolls.
    /// </summary>
    public void RandomFamilyDeerSpawn(Camera camera)
    {
        float x = deer.Position.X;
        var (left, right) = camera.GetEdges(deer.Position);
        if (deer.Object.IsActive)
        {
            deer.Object.IsActive = x >= left - 3;
            return;
        }
        timeUntilNextAttempt -= Time.Delta;
        if (timeUntilNextAttempt > 0) return;
        timeUntilNextAttempt = Interval;
        deer.Object.IsActive = GameRandom.Happens(Probability) && x > right + 1;
    }
}
