namespace Mobbi.WinterHoliday;

/// <summary>Makes Santa and the kids in the queue look at a present that the player moves.</summary>
static class GrottoOnlookers
{
    static IEnumerable<GrottoPerson> All =>
        SantaQueueController.Instance.QueueingHumans.Prepend<GrottoPerson>(SantaGrottoActivityController.Instance.santa);

    /// <summary>Makes all empty-handed characters watch a moving present.</summary>
    public static void Watch(Transform present)
    {
        foreach (var onlooker in All)
            if (onlooker.PresentInHands is null) onlooker.ObjectOfInterest = present;
    }

    /// <summary>Makes all characters glance at a present.</summary>
    public static void GlanceAt(Transform present)
    {
        foreach (var onlooker in All) onlooker.SetTemporaryObjectOfInterest(present, timeOut: 2, overrideCurrent: true);
    }

    public static void LookAround()
    {
        foreach (var onlooker in All) onlooker.LookAround();
    }
}
