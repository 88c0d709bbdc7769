using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>Tab bar of the parents' area. Each tab opens a page and recolours the header.</summary>
public class MenuButtonPanel : Component
{
    const float FadeSeconds = .25f;

    /// <summary>Tabs in display order. The first one is selected initially.</summary>
    public MenuTab[] tabs = [];

    /// <summary>Images that are tinted in the header colour of the selected tab.</summary>
    public UiImage[] headerImages = [];

    /// <summary>Images that are tinted in the panel colour of the selected tab.</summary>
    public UiImage[] buttonPanelBGs = [];

    Coroutine? headerTint;
    Coroutine? panelTint;

    protected override void OnCreated()
    {
        foreach (var tab in tabs)
        {
            tab.button.Clicked += () => OnTabSelect(tab);
            tab.KeepDeselectedSprite();
        }
    }

    protected override void OnEnabled()
    {
        OnTabSelect(tabs[0]);
        VantaroLanguage.OnVantaroLanguageChange += RespondToLanguageChange;
    }

    public void OnTabSelect(MenuTab tab)
    {
        Log.Info($"[MenuButtonPanel::OnTabSelect] Tab selected: {tab.button.Name}");
        CloseAll();
        tab.Open();
        ImageColorChange(ref headerTint, headerImages, tab.HeaderColor);
        ImageColorChange(ref panelTint, buttonPanelBGs, tab.buttonPanelBackingColor);
    }

    void CloseAll()
    {
        foreach (var tab in tabs) tab.panel.IsActive = false;
        DeselectAll();
    }

    /// <summary>Deselects all tabs. The open page stays open.</summary>
    public void DeselectAll()
    {
        foreach (var tab in tabs) tab.Deselect();
    }

    void ImageColorChange(ref Coroutine? fade, UiImage[] images, RgbaColour newColor)
    {
        if (images.Length == 0) return;
        var start = images[0].Colour;
        Over(ref fade, FadeSeconds, t =>
        {
            foreach (var image in images) image.Colour = RgbaColour.Lerp(start, newColor, t);
        });
    }

    /// <summary>Reloads the open page, so that its text appears in the new language.</summary>
    /// <param name="newLanguage">Ignored.</param>
    public void RespondToLanguageChange(string newLanguage)
    {
        Log.Info("Responding to language change from Vantaro UI.");
        foreach (var tab in tabs)
            if (tab.panel.IsActive) tab.ReloadPage();
    }

    protected override void OnDisabled()
    {
        CloseAll();
        VantaroLanguage.OnVantaroLanguageChange -= RespondToLanguageChange;
    }

    protected override void OnDestroyed()
    {
        foreach (var tab in tabs) tab.button.ClearClicked();
    }

    public sealed class MenuTab
    {
        public UiButton button = null!;

        public SceneObject panel = null!;

        public Texture? selectedSprite;

        public RgbaColour HeaderColor = new(0, 0, 1);
        public RgbaColour buttonPanelBackingColor = new(1, 0, 0);

        Texture? deselectedSprite;
        UiImage image = null!;

        /// <summary>Stores the button's original texture for the deselected state.</summary>
        internal void KeepDeselectedSprite()
        {
            image = button.Object.Require<UiImage>();
            deselectedSprite = image.Texture;
        }

        /// <summary>Opens the tab's page and highlights its button.</summary>
        internal void Open()
        {
            panel.IsActive = true;
            image.Texture = selectedSprite;
        }

        /// <summary>Removes the highlight from the tab's button. The page stays open.</summary>
        internal void Deselect() => image.Texture = deselectedSprite;

        internal void ReloadPage()
        {
            panel.IsActive = false;
            panel.IsActive = true;
        }
    }
}
