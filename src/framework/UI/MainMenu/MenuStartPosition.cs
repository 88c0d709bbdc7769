using Quillmark.Messaging;

namespace Mobbi.UI;

/// <summary>Selects the activity (mini-game) that the main menu initially scrolls to.</summary>
static class MenuStartPosition
{
    const string ViewedPrefix = "user_has_viewed_newest_activity_";

    /// <summary>
    /// Returns the index of the activity to scroll to: the one requested in the parents' area, else a new one that has not been shown yet,
    /// else the last opened one.
    /// </summary>
    public static int Choose(ScrollViewMainMenu menu, int lastOpenedIndex)
    {
        var messages = MessagingManager.Instance;
        messages.CreateChannel(ParentCenterEntry.Channel);
        if (messages.HasQueueItems(ParentCenterEntry.Channel))
        {
            object? requested = messages.DequeueMessage(ParentCenterEntry.Channel).m_Data;
            return requested is MobbiIAPProductID productId ? menu.GetIndexFor(productId) : lastOpenedIndex;
        }
        var newest = menu.GetUpdatedProduct();
        if (newest == MobbiIAPProductID.Invalid || HasViewed(newest)) return lastOpenedIndex;
        MarkAsViewed(newest);
        return menu.GetIndexFor(newest);
    }

    static bool HasViewed(MobbiIAPProductID product) => Preferences.GetInt(ViewedPrefix + product) != 0;

    static void MarkAsViewed(MobbiIAPProductID product) => Preferences.Set(ViewedPrefix + product, 1);
}
