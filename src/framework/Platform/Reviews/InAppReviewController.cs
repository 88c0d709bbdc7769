using Quillmark.Core;
using Quillmark.InAppReview;

namespace Mobbi.InAppReview;

/// <summary>Requests an app review while the main menu is open, and cancels a pending request when the menu closes.</summary>
public class InAppReviewController : Component
{
    IInAppReviewService service = null!;
    uint inAppReviewRequestID;

    public void ShowInAppReview() => inAppReviewRequestID = service.ShowInAppReview(null);

    protected override void OnCreated()
    {
        if (ServiceContainer.GetService<IInAppReviewService>() is { } registered)
        {
            service = registered;
            return;
        }
        service = InAppReview.Instance;
        ServiceContainer.AddService(service);
    }

    protected override void OnDestroyed() => service.CancelInAppReview(inAppReviewRequestID);
}
