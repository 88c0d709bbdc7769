using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>Tab bar of the parents' area. Each tab opens a page and changes the colours of the header.</summary>
public class MenuButtonPanel : Component
{
    const float FadeSeconds = .25f;

    /// <summary>Tabs of the tab bar in their displayed order. Initially, the first tab is selected.</summary>
    public MenuTab[] tabs = [];

    /// <summary>Images that take the header colour of the selected tab.</summary>
    public UiImage[] headerImages = [];

    /// <summary>Images that take the panel colour of the selected tab.</summary>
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

    /// <summary>Deselects all tabs without closing the page that is open.</summary>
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

    /// <summary>Reloads the page that is open, so that its text is translated again.</summary>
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

        /// <summary>Keeps the original texture of the tab's button for the deselected state.</summary>
        internal void KeepDeselectedSprite()
        {
            image = button.Object.Require<UiImage>();
            deselectedSprite = image.Texture;
        }

        /// <summary>Opens the page of the tab, and highlights the tab's button.</summary>
        internal void Open()
        {
            panel.IsActive = true;
            image.Texture = selectedSprite;
        }

        /// <summary>Shows the tab's button in its original state. The page is not closed.</summary>
        internal void Deselect() => image.Texture = deselectedSprite;

        internal void ReloadPage()
        {
            panel.IsActive = false;
            panel.IsActive = true;
        }
    }
}
