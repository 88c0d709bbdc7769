using Quillmark.Core;
using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Shows dialogs over everything, one on top of the other. They stay when scenes change.</summary>
public class DialogService : Singleton<DialogService>, IDialogService
{
    // Seconds within which the same complaint is not made twice.
    const double Patience = 1;

    SceneObject? loadingOverlay;
    string? lastErrorText;
    double lastErrorTime = double.NegativeInfinity;

    public virtual void ShowUserDialog(string content, DialogButtonOptions options, Action<DialogResult>? onClosed)
    {
        var view = new UserDialogDesign().Make(Transform).Get<UserDialogView>()!;
        view.InitializeView(content, options, onClosed);
    }

    public virtual void ShowSuccessDialog(Action<DialogResult>? onClosed) => ShowUserDialog("", DialogButtonOptions.Ok, onClosed);

    public virtual void ShowInfo(string content, Action? onClosed) => ShowUserDialog(content, DialogButtonOptions.Ok, _ => onClosed?.Invoke());

    public virtual bool ShowError(string content, string errorCode, Action? onClosed)
    {
        if (content == lastErrorText && Time.Now - lastErrorTime < Patience) return false;
        (lastErrorText, lastErrorTime) = (content, Time.Now);
        ShowInfo(errorCode is null or "" ? content : $"{content}\n({errorCode})", onClosed);
        return true;
    }

    public virtual void ShowGoToStoreReviewDialog(Action? onClosed) => throw new NotImplementedException();

    public virtual void ShowEmailSupportDialog(Action? onClosed) => throw new NotImplementedException();

    public virtual void ShowAdvertisementOverlay(Action? onClosed) => CallAfter(1, () => onClosed?.Invoke());

    public virtual void ShowLoadingOverlay(string content)
    {
        if (loadingOverlay.IsAlive()) return;
        loadingOverlay = new SceneObject("Loading overlay", Transform);
        var root = loadingOverlay.With<UiRoot>();
        (root.ReferenceSize, root.SortingOrder) = (new(1280, 720), UserDialogDesign.Layer);
        root.Rect.Add("Shade").Fill().With<UiImage>(shade => shade.Colour = ((Tint)Palette.Night).Faded(.35f));
        if (content is not (null or "")) root.Rect.AddLabel("Text", content, 40, new(900, 200)).Colour = Palette.Milk;
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new NoBackButtonNavigationCommand(loadingOverlay.Destroy));
    }

    public virtual void HideLoadingOverlay()
    {
        if (loadingOverlay.IsAlive()) ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();
        loadingOverlay = null;
    }
}
