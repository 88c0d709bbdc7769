using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Selects the announcement for the side panel of the landing page.</summary>
static class AnnouncementChoice
{
    /// <summary>
    /// Returns the new announcement with the highest priority. If there is none, returns a random old one, weighted by priority. Ignores
    /// announcements without a side image. Returns null if none is left.
    /// </summary>
    public static IAnnouncement? Choose(IAnnouncementCollection all)
    {
        var newest = all.NewAnnouncements.Where(HasSideImage).MaxBy(static announcement => announcement.Priority);
        return newest ?? ChooseByPriority([.. all.OldAnnouncements.Where(HasSideImage)]);

        static bool HasSideImage(IAnnouncement announcement) => announcement.SideImageSet.Icon.Url != "";
    }

    // Returns a random announcement, weighted by priority, or null if there is none.
    static IAnnouncement? ChooseByPriority(List<IAnnouncement> announcements)
    {
        GameRandom.Shuffle(announcements);
        announcements = [.. announcements.OrderByDescending(static announcement => announcement.Priority)];
        float randomWeight = GameRandom.NextValue * announcements.Sum(static announcement => announcement.Priority);
        float cumulativeWeight = 0;
        foreach (var announcement in announcements)
        {
            cumulativeWeight += announcement.Priority;
            if (randomWeight <= cumulativeWeight) return announcement;
        }
        return announcements.LastOrDefault();
    }
}
