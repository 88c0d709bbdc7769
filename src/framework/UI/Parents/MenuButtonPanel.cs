using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>Tabs, each with a page. The colours of the screen follow the one that is open.</summary>
public class MenuButtonPanel : Component
{
    const float FadeSeconds = .25f;

    /// <summary>In their order: the first one is open at the beginning.</summary>
    public MenuTab[] tabs = [];

    /// <summary>Coloured like the open tab.</summary>
    public UiImage[] headerImages = [], buttonPanelBGs = [];

    Coroutine? headerTint, panelTint;

    public void OnTabSelect(MenuTab tab)
    {
        Log.Info($"[MenuButtonPanel::OnTabSelect] Tab selected: {tab.button.Name}");
        HideAll();
        tab.panel.IsActive = true;
        tab.image.Texture = tab.selectedSprite;
        ImageColorChange(ref headerTint, headerImages, tab.HeaderColor);
        ImageColorChange(ref panelTint, buttonPanelBGs, tab.buttonPanelBackingColor);
    }

    /// <summary>For pages that belong to no tab. What is open stays open.</summary>
    public void DeselectAll()
    {
        foreach (var tab in tabs) tab.image.Texture = tab.deselectedSprite;
    }

    /// <summary>The open page reads its texts anew.</summary>
    public void RespondToLanguageChange(string newLanguage)
    {
        Log.Info("Responding to language change from Vantaro UI.");
        foreach (var tab in tabs)
        {
            if (!tab.panel.IsActive) continue;
            tab.panel.IsActive = false;
            tab.panel.IsActive = true;
        }
    }

    protected override void OnCreated()
    {
        foreach (var tab in tabs)
        {
            tab.button.Clicked += () => OnTabSelect(tab);
            tab.image = tab.button.Object.Require<UiImage>();
            tab.deselectedSprite = tab.image.Texture;
        }
    }

    protected override void OnEnabled()
    {
        OnTabSelect(tabs[0]);
        VantaroLanguage.OnVantaroLanguageChange += RespondToLanguageChange;
    }

    protected override void OnDisabled()
    {
        HideAll();
        VantaroLanguage.OnVantaroLanguageChange -= RespondToLanguageChange;
    }

    protected override void OnDestroyed()
    {
        foreach (var tab in tabs) tab.button.ClearClicked();
    }

    void HideAll()
    {
        foreach (var tab in tabs) tab.panel.IsActive = false;
        DeselectAll();
    }

    void ImageColorChange(ref Coroutine? fade, UiImage[] images, Tint newColor)
    {
        if (images.Length == 0) return;
        var start = images[0].Colour;
        Over(ref fade, FadeSeconds, share =>
        {
            foreach (var image in images) image.Colour = Tint.Lerp(start, newColor, share);
        });
    }

    public sealed class MenuTab
    {
        public UiButton button = null!;

        public SceneObject panel = null!;

        public Texture? selectedSprite;

        public Tint HeaderColor = new(0, 0, 1), buttonPanelBackingColor = new(1, 0, 0);

        /// <summary>The picture that the button came with.</summary>
        internal Texture? deselectedSprite;

        internal UiImage image = null!;
    }
}
