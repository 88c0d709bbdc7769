namespace Mobbi.UI;

/// <summary>
/// Registers the default prefabs of all dialogs by their asset paths. A prefab that is registered later with the same path replaces the
/// default.
/// </summary>
static class DialogPrefabs
{
    static readonly Vector2 buttonSize = new(280, 112);

    public static void Register()
    {
        Add(DialogService.UserDialogViewPath, "UserDialogView", "?", Palette.Ocean, AddQuestion);
        Add(DialogService.SuccessDialogView, "SuccessDialogView", "", Palette.Leaf, AddSuccess);
        Add(DialogService.InfoDialogViewPath, "InfoDialogView", "i", Palette.Ocean, AddInfo);
        Add(DialogService.ErrorDialogViewPath, "ErrorDialogView", "!", Palette.Carrot, AddError);
        Add(DialogService.LinkedTextDialogViewPath, "LinkTextDialogView", "@", Palette.Plum, AddLinkedText);
        Add(DialogService.BugReportView, "BugReportDialogView", "!", Palette.Carrot, AddBugReport);
        Add(DialogService.LoadingDialogViewPath, "LoadingDialogView", "", Palette.Ocean, AddLoadingMessage);
        Assets.Register<IPrefab>(DialogService.BlockingOverlayPath, static () => new BlockerPrefab());
        Assets.Register<IPrefab>(DialogService.AdvertisementOverlayPath, static () => new AdvertisementPrefab());
    }

    static void Add(string path, string name, string badge, Colour colour, Action<SceneObject, UiRect> addContent) =>
        Assets.Register<IPrefab>(path, () => new DialogPrefab(name, addContent) { Badge = badge, Colour = colour });

    static void AddQuestion(SceneObject dialog, UiRect panel) => dialog.Add<UserDialogView>(view =>
    {
        view.textComponent = AddText(panel, fontSize: 44);
        view.negativeButton = AddButton(panel, "Negative", "", Palette.Lagoon, x: 170);
        view.positiveButton = AddButton(panel, "Positive", "", Palette.Leaf, x: -170);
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
        view.textComponent = AddText(panel);
        view.errorCodeComponent = panel.AddLabel("Error code", "", fontSize: 24, new(300, 30), new(0, 14), new(.5f, 0));
        view.errorCodeComponent.Alpha = .5f;
        AddButton(panel, "Close", "UI/ui_ok", Palette.Leaf, x: 0).Clicked += view.CloseDialog;
    });

    static void AddLinkedText(SceneObject dialog, UiRect panel)
    {
        var view = AddMessage<LinkTextDialogView>(dialog, panel, static view => view.ClickHandler);
        AddCloseCross(panel).Clicked += view.CloseDialog;
    }

    static void AddBugReport(SceneObject dialog, UiRect panel) => dialog.Add<BugReportDialogView>(view =>
    {
        view.textComponent = AddText(panel);
        var sendButton = AddButton(panel, "Send", "UI/bug_report_send_now", Palette.Leaf, x: -190);
        sendButton.Clicked += view.SubmitReport;
        var emailButton = AddButton(panel, "Write", "UI/bug_report_send", Palette.Lagoon, x: 190);
        emailButton.Clicked += () => view.SendEmail(DialogService.SupportAddress);
        AddCloseCross(panel).Clicked += view.DismissDialog;
    });

    static void AddLoadingMessage(SceneObject dialog, UiRect panel) => dialog.Add<LoadingDialogView>(view =>
    {
        view.textComponent = panel.AddLabel("Text", "", fontSize: 42, new(640, 160));
        view.textComponent.ShrinksToFit = true;
    });

    static T AddMessage<T>(SceneObject dialog, UiRect panel, Func<T, Action> getButtonAction) where T : DialogView, new() =>
        dialog.Add<T>(view =>
        {
            view.textComponent = AddText(panel);
            AddButton(panel, "Close", "UI/ui_ok", Palette.Leaf, x: 0).Clicked += getButtonAction(view);
        });

    static UiLabel AddText(UiRect panel, float fontSize = 40)
    {
        var text = panel.AddLabel("Text", "", fontSize, new(680, 196), new(0, 43));
        text.ShrinksToFit = true;
        return text;
    }

    static UiButton AddButton(UiRect panel, string name, string term, Colour colour, float x)
    {
        var button = panel.AddTextButton(name, "", colour, buttonSize, new(x, 44), new(.5f, 0));
        if (term != "")
            button.Object.RequireInChildren<UiLabel>(includeInactive: true).Object.Add<LocalisedLabel>(label => label.term = term);
        return button;
    }

    static UiButton AddCloseCross(UiRect panel) =>
        panel.AddRoundButton("Cross", UiTextures.Cross, Palette.Poppy, size: 84, new(14, 14), new(1, 1));

    sealed class BlockerPrefab : IPrefab
    {
        public string Name => "EmptyBlocker";

        public void Build(SceneObject dialog)
        {
            DialogPrefab.AddDimmedCanvas(dialog, .25f);
            dialog.Add<EmptyBlockerView>();
        }
    }

    sealed class AdvertisementPrefab : IPrefab
    {
        public string Name => "AdvertisementOverlayView";

        public void Build(SceneObject dialog)
        {
            var text = DialogPrefab.AddDimmedCanvas(dialog, .9f).Rect.AddLabel("Text", "", fontSize: 56, new(1000, 200));
            text.Colour = Palette.Milk;
            text.IsBold = true;
            text.Object.Add<LocalisedLabel>(label => label.term = "ParentCenter/advertisement_label");
            dialog.Add<AdvertisementOverlayView>();
        }
    }
}
