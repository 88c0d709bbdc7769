using Quillmark.Core;
using Quillmark.InAppReview;

namespace Mobbi.InAppReview;

/// <summary>
/// Schedules requests for an app review: the first is made after one day, and further ones every two days. After every third request, there
/// is a break of a year.
/// </summary>
public class InAppReview : Singleton<InAppReview>, IInAppReviewService
{
    public const int NumViewsInARow = 3;

    readonly Dictionary<uint, Coroutine> inAppReviewRequests = [];
    InAppReviewProperties schedule;
    uint requestIdentifierCounter = 1;

    /// <summary>Requests an app review, if one is due. Returns the ID of the request, or 0 if it is still too early.</summary>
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

    public static class PrefKeys
    {
        public const string NextView = "Common.Marketing.InAppReview.NextView";
        public const string NumViews = "Common.Marketing.InAppReview.NumViews";
    }
}
