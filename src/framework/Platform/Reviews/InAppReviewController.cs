using Quillmark.Core;
using Quillmark.InAppReview;

namespace Mobbi.InAppReview;

/// <summary>Lets the main menu ask for a review.</summary>
public class InAppReviewController : Component
{
    IInAppReviewService service = null!;
    uint inAppReviewRequestID;

    public void ShowInAppReview() => inAppReviewRequestID = service.ShowInAppReview(null);

    protected override void OnCreated()
    {
        if (ServiceContainer.GetService<IInAppReviewService>() is { } known) service = known;
        else ServiceContainer.AddService(service = InAppReview.Instance);
    }

    protected override void OnDestroyed() => service.CancelInAppReview(inAppReviewRequestID);
}
