using System.Globalization;
using Quillmark.Core;

namespace Mobbi.InAppReview;

/// <summary>Schedule for requesting app reviews, stored in the preferences.</summary>
/// <param name="NextViewTime">Earliest time for the next request, in UTC.</param>
/// <param name="NumViews">Number of requests since the last year-long break.</param>
readonly record struct InAppReviewProperties(DateTime NextViewTime, int NumViews)
{
    const int DaysBetweenRequests = 2;

    // Length of the break after the last request in a row.
    const int DaysOfBreak = 365;

    static DateTime Tomorrow => DateTime.UtcNow.AddDays(1);

    public static InAppReviewProperties Load()
    {
        Log.Info("[InAppReview::InitProperties]");
        bool isStored = Preferences.Has(InAppReview.PrefKeys.NextView);
        var nextTime = isStored ? ParseDateOrTomorrow(Preferences.GetString(InAppReview.PrefKeys.NextView)) : Tomorrow;
        return new(nextTime, Preferences.GetInt(InAppReview.PrefKeys.NumViews));
    }

    public void Save()
    {
        Preferences.Set(InAppReview.PrefKeys.NextView, NextViewTime.ToFileTimeUtc().ToString(CultureInfo.InvariantCulture));
        Preferences.Set(InAppReview.PrefKeys.NumViews, NumViews);
        Preferences.Save();
    }

    /// <summary>
    /// Returns the schedule after another review request. The next request is due in two days, or in a year after several in a row.
    /// </summary>
    public InAppReviewProperties AfterRequest()
    {
        int views = (NumViews + 1) % InAppReview.NumViewsInARow;
        int days = views == 0 ? DaysOfBreak : DaysBetweenRequests;
        Log.Info($"[InAppReview::UpdateAndFlushProperties] Num Views = ({views})  Days until next view = ({days})");
        return new(DateTime.UtcNow.AddDays(days), views);
    }

    static DateTime ParseDateOrTomorrow(string text)
    {
        if (!long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long time))
        {
            Log.Info($"[InAppReview::TryParseDateTime] Could not parse a long from stored string ({text})");
            return Tomorrow;
        }
        try { return DateTime.FromFileTimeUtc(time); }
        catch (ArgumentOutOfRangeException error)
        {
            Log.Info($"[InAppReview::TryParseDateTime] Could not parse DateTime from stored string. Error ({error})");
            return Tomorrow;
        }
    }
}
