using System.Globalization;
using Quillmark.Core;
using Quillmark.InAppReview;

namespace Mobbi.InAppReview;

/// <summary>
/// Determines when parents can be asked for a review: from the second day on, every two days. After every third request, there is a break
/// of a year.
/// </summary>
public class InAppReview : Singleton<InAppReview>, IInAppReviewService
{
    public const int NumViewsInARow = 3;

    readonly Dictionary<uint, Coroutine> inAppReviewRequests = [];
    InAppReviewProperties schedule;
    uint requestIdentifierCounter = 1;

    /// <summary>Asks for a review if enough time has passed. Returns the ID of the request, or 0.</summary>
    public virtual uint ShowInAppReview(Action? callback)
    {
        var wait = schedule.NextViewTime - DateTime.UtcNow;
        if (wait > TimeSpan.Zero)
        {
            Log.Info($"[InAppReview::ShowInAppReview] Cannot show In-App-Review. Must wait at least ({wait.TotalDays:N2}) day(s)");
            return 0;
        }
        uint id = requestIdentifierCounter++;
        inAppReviewRequests[id] = RunCoroutine(ShowInNextFrame(id, callback));
        return id;
    }

    public virtual void CancelInAppReview(uint identifier)
    {
        Log.Info($"[InAppReview::CancelInAppReview] ID = ({identifier})");
        if (inAppReviewRequests.Remove(identifier, out var request)) request.Stop(this);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        schedule = InAppReviewProperties.Load();
        schedule.Save();
    }

    IEnumerator<Wait> ShowInNextFrame(uint id, Action? callback)
    {
        Log.Info($"[InAppReview::TryShowInAppReview] ID = ({id})");
        yield return Wait.NextFrame;
        // This edition does not open the review dialog of the store.
        Log.Info("[InAppReview::ShowNativeInAppReview] Showing native InAppReview");
        schedule = schedule.AfterRequest();
        schedule.Save();
        callback?.Invoke();
        CancelInAppReview(id);
    }

    /// <summary>Schedule of the requests for an app review. Stored in the preferences.</summary>
    /// <param name="NextViewTime">Earliest time of the next request, in UTC.</param>
    /// <param name="NumViews">Number of requests since the last long break.</param>
    readonly record struct InAppReviewProperties(DateTime NextViewTime, int NumViews)
    {
        const int DaysBetweenRequests = 2;

        // Length of the break after the last request in a row.
        const int DaysOfBreak = 365;

        static DateTime Tomorrow => DateTime.UtcNow.AddDays(1);

        public static InAppReviewProperties Load()
        {
            Log.Info("[InAppReview::InitProperties]");
            bool isStored = Preferences.Has(PrefKeys.NextView);
            var nextTime = isStored ? ParseDateOrTomorrow(Preferences.GetString(PrefKeys.NextView)) : Tomorrow;
            return new(nextTime, Preferences.GetInt(PrefKeys.NumViews));
        }

        public void Save()
        {
            Preferences.Set(PrefKeys.NextView, NextViewTime.ToFileTimeUtc().ToString(CultureInfo.InvariantCulture));
            Preferences.Set(PrefKeys.NumViews, NumViews);
            Preferences.Save();
        }

        /// <summary>
        /// Returns the schedule after another request: the next one follows after two days, or after a year if there have been several in a
        /// row.
        /// </summary>
        public InAppReviewProperties AfterRequest()
        {
            int views = (NumViews + 1) % NumViewsInARow;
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

    public static class PrefKeys
    {
        public const string NextView = "Common.Marketing.InAppReview.NextView";
        public const string NumViews = "Common.Marketing.InAppReview.NumViews";
    }
}
