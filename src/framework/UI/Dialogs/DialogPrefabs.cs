namespace Mobbi.UI;

/// <summary>What the app's own dialogs look like. Each is found by its path, as other designs of dialogs may be.</summary>
static class DialogPrefabs
{
    static readonly Vector2 button = new(280, 112);

    public static void Register()
    {
        Add(DialogService.UserDialogViewPath, "UserDialogView", "?", Palette.Ocean, static (thing, face) => Ask(thing, face, 44));
        Add(DialogService.SuccessDialogView, "SuccessDialogView", "", Palette.Leaf, static (thing, face) =>
        {
            Ask(thing, face, 44);
            var star = face.Add("Star", new(200), new(0, 40)).Add<UiImage>();
            star.Texture = UiTextures.Star;
            star.Colour = Palette.Honey;
        });
        Add(DialogService.InfoDialogViewPath, "InfoDialogView", "i", Palette.Ocean, static (thing, face) => Tell<DialogView>(thing, face));
        Add(DialogService.ErrorDialogViewPath, "ErrorDialogView", "!", Palette.Carrot,
            static (thing, face) => thing.Add<ErrorDialogView>(view =>
        {
            view.textComponent = Text(face);
            view.errorCodeComponent = face.AddLabel("Error code", "", 24, new(300, 30), new(0, 14), new(.5f, 0));
            view.errorCodeComponent.Alpha = .5f;
            Button(face, "Close", "UI/ui_ok", Palette.Leaf, 0).Clicked += view.CloseDialog;
        }));
        Add(DialogService.LinkedTextDialogViewPath, "LinkTextDialogView", "@", Palette.Plum, static (thing, face) =>
        {
            var view = Tell<LinkTextDialogView>(thing, face);
            face.AddRoundButton("Cross", UiTextures.Cross, Palette.Poppy, 84, new(14, 14), new(1, 1)).Clicked += view.CloseDialog;
        });
        Add(DialogService.BugReportView, "BugReportDialogView", "!", Palette.Carrot,
            static (thing, face) => thing.Add<BugReportDialogView>(view =>
        {
            view.textComponent = Text(face);
            Button(face, "Send", "UI/bug_report_send_now", Palette.Leaf, -190).Clicked += view.SubmitReport;
            Button(face, "Write", "UI/bug_report_send", Palette.Lagoon, 190).Clicked += () => view.SendEmail(DialogService.SupportAddress);
            face.AddRoundButton("Cross", UiTextures.Cross, Palette.Poppy, 84, new(14, 14), new(1, 1)).Clicked += view.DismissDialog;
        }));
        Add(DialogService.LoadingDialogViewPath, "LoadingDialogView", "", Palette.Ocean, static (thing, face) =>
            thing.Add<LoadingDialogView>(view =>
            {
                view.textComponent = face.AddLabel("Text", "", 42, new(640, 160));
                view.textComponent.ShrinksToFit = true;
            }));
        Assets.Add<IPrefab>(DialogService.BlockingOverlayPath, static () => new Blocker());
        Assets.Add<IPrefab>(DialogService.AdvertisementOverlayPath, static () => new Notice());
    }

    static void Add(string path, string name, string badge, Colour colour, Action<SceneObject, UiRect> furnish) =>
        Assets.Add<IPrefab>(path, () => new DialogPrefab(name, furnish) { Badge = badge, Colour = colour });

    static void Ask(SceneObject thing, UiRect face, float size) => thing.Add<UserDialogView>(view =>
    {
        view.textComponent = Text(face, size);
        view.negativeButton = Button(face, "Negative", "", Palette.Lagoon, 170);
        view.positiveButton = Button(face, "Positive", "", Palette.Leaf, -170);
        view.negativeButton.Clicked += view.NegativeButtonPressed;
        view.positiveButton.Clicked += view.PositiveButtonPressed;
    });

    static T Tell<T>(SceneObject thing, UiRect face) where T : DialogView, new() => thing.Add<T>(view =>
    {
        view.textComponent = Text(face);
        var button = Button(face, "Close", "UI/ui_ok", Palette.Leaf, 0);
        if (view is LinkTextDialogView link) button.Clicked += link.ClickHandler;
        else button.Clicked += view.CloseDialog;
    });

    static UiLabel Text(UiRect face, float size = 40)
    {
        var text = face.AddLabel("Text", "", size, new(680, 196), new(0, 43));
        text.ShrinksToFit = true;
        return text;
    }

    static UiButton Button(UiRect face, string name, string term, Colour colour, float x)
    {
        var made = face.AddTextButton(name, "", colour, button, new(x, 44), new(.5f, 0));
        if (term != "") made.Object.RequireBelow<UiLabel>(inactive: true).Object.Add<LocalisedLabel>(text => text.term = term);
        return made;
    }

    sealed class Blocker : IPrefab
    {
        public string Name => "EmptyBlocker";

        public void Build(SceneObject thing)
        {
            DialogPrefab.Shade(thing, .25f);
            thing.Add<EmptyBlockerView>();
        }
    }

    sealed class Notice : IPrefab
    {
        public string Name => "AdvertisementOverlayView";

        public void Build(SceneObject thing)
        {
            var text = DialogPrefab.Shade(thing, .9f).Rect.AddLabel("Text", "", 56, new(1000, 200));
            text.Colour = Palette.Milk;
            text.IsBold = true;
            text.Object.Add<LocalisedLabel>(label => label.term = "ParentCenter/advertisement_label");
            thing.Add<AdvertisementOverlayView>();
        }
    }
}
