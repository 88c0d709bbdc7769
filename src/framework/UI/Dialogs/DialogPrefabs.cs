namespace Mobbi.UI;

/// <summary>
/// Registers the default prefab of each dialog under its asset path. To replace a default, register another prefab under the same path
/// later.
/// </summary>
static class DialogPrefabs
{
    // Distance between the centre of a dialog and each of its two buttons, in canvas units.
    const float ButtonDistance = 170;
    const float BugReportButtonDistance = 190;

    public static void Register()
    {
        Add(DialogService.UserDialogViewPath, "UserDialogView", badge: "?", Palette.Ocean, AddQuestion);
        Add(DialogService.SuccessDialogView, "SuccessDialogView", badge: "", Palette.Leaf, AddSuccess);
        Add(DialogService.InfoDialogViewPath, "InfoDialogView", badge: "i", Palette.Ocean, AddInfo);
        Add(DialogService.ErrorDialogViewPath, "ErrorDialogView", badge: "!", Palette.Carrot, AddError);
        Add(DialogService.LinkedTextDialogViewPath, "LinkTextDialogView", badge: "@", Palette.Plum, AddLinkedText);
        Add(DialogService.BugReportView, "BugReportDialogView", badge: "!", Palette.Carrot, AddBugReport);
        Add(DialogService.LoadingDialogViewPath, "LoadingDialogView", badge: "", Palette.Ocean, AddLoadingMessage);
        Assets.Register<IPrefab>(DialogService.BlockingOverlayPath, static () => new BlockerPrefab());
        Assets.Register<IPrefab>(DialogService.AdvertisementOverlayPath, static () => new AdvertisementPrefab());
    }

    static void Add(string path, string name, string badge, Colour colour, Action<SceneObject, UiRect> addContent) =>
        Assets.Register<IPrefab>(path, () => new DialogPrefab(name, addContent) { Badge = badge, Colour = colour });

    static void AddQuestion(SceneObject dialog, UiRect panel) => dialog.Add<UserDialogView>(view =>
    {
        view.textComponent = panel.AddDialogText(fontSize: 44);
        view.negativeButton = panel.AddDialogButton("Negative", "", Palette.Lagoon, x: ButtonDistance);
        view.positiveButton = panel.AddDialogButton("Positive", "", Palette.Leaf, x: -ButtonDistance);
        view.negativeButton.Clicked += view.NegativeButtonPressed;
        view.positiveButton.Clicked += view.PositiveButtonPressed;
    });

    static void AddSuccess(SceneObject dialog, UiRect panel)
    {
        AddQuestion(dialog, panel);
        var star = panel.AddChild("Star", new(200), new(0, 40)).Add<UiImage>();
        star.Texture = UiTextures.Star;
        star.Colour = Palette.Honey;
    }

    static void AddInfo(SceneObject dialog, UiRect panel) => AddMessage<DialogView>(dialog, panel, static view => view.CloseDialog);

    static void AddError(SceneObject dialog, UiRect panel) => dialog.Add<ErrorDialogView>(view =>
    {
        view.textComponent = panel.AddDialogText();
        view.errorCodeComponent = panel.AddLabel("Error code", "", fontSize: 24, new(300, 30), new(0, 14), new(.5f, 0));
        view.errorCodeComponent.Alpha = .5f;
        panel.AddDialogButton("Close", "UI/ui_ok", Palette.Leaf, x: 0).Clicked += view.CloseDialog;
    });

    static void AddLinkedText(SceneObject dialog, UiRect panel)
    {
        var view = AddMessage<LinkTextDialogView>(dialog, panel, static view => view.ClickHandler);
        panel.AddCloseButton().Clicked += view.CloseDialog;
    }

    static void AddBugReport(SceneObject dialog, UiRect panel) => dialog.Add<BugReportDialogView>(view =>
    {
        view.textComponent = panel.AddDialogText();
        var sendButton = panel.AddDialogButton("Send", "UI/bug_report_send_now", Palette.Leaf, x: -BugReportButtonDistance);
        sendButton.Clicked += view.SubmitReport;
        var emailButton = panel.AddDialogButton("Write", "UI/bug_report_send", Palette.Lagoon, x: BugReportButtonDistance);
        emailButton.Clicked += () => view.SendEmail(DialogService.SupportAddress);
        panel.AddCloseButton().Clicked += view.DismissDialog;
    });

    static void AddLoadingMessage(SceneObject dialog, UiRect panel) => dialog.Add<LoadingDialogView>(view =>
    {
        view.textComponent = panel.AddLabel("Text", "", fontSize: 42, new(640, 160));
        view.textComponent.ShrinksToFit = true;
    });

    static T AddMessage<T>(SceneObject dialog, UiRect panel, Func<T, Action> getButtonAction) where T : DialogView, new() =>
        dialog.Add<T>(view =>
        {
            view.textComponent = panel.AddDialogText();
            panel.AddDialogButton("Close", "UI/ui_ok", Palette.Leaf, x: 0).Clicked += getButtonAction(view);
        });
}
