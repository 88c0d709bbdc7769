using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>Cell of the main menu's cover flow with the icon of an activity (mini-game).</summary>
public class MainMenuCoverFlowCell : AbstractCoverFlowCell
{
    // Saturation of the activity's icon while it is not touched.
    const float NormalSaturation = 1;

    // Saturation of the activity's icon while it is touched.
    const float TouchedSaturation = 1.1f;

    // Saturation multiplier for the icon of an activity that is not available yet.
    const float ComingSoonFactor = .4f;

    static readonly PropertyId colorAmountId = "_ColorAmount";

    public SpriteRenderer spriteRenderer = null!;

    /// <summary>"Coming soon" badge. Only visible while the activity (mini-game) is not available yet.</summary>
    public SceneObject? comingSoon;

    /// <summary>Badge of an activity (mini-game) with new content. Hidden for all other activities.</summary>
    public SceneObject? newContent;

    public override string ID => "MainMenuCoverFlowCell";

    public virtual bool HasNewOrUpdatedContent => Data?.model.HasNewOrUpdatedContent == true;

    bool IsComingSoon => Data?.model.IsComingSoon == true;

    /// <summary>Sets the data to display. Ignored if the cell already has data, until it returns to the object pool.</summary>
    public override void SetData(CoverFlowCellData data)
    {
        if (Data is not null) return;
        base.SetData(data);
        spriteRenderer.Texture = GetIcon(data);
        SetSaturation(NormalSaturation);
        if (comingSoon is not null) comingSoon.IsActive = IsComingSoon;
        if (newContent is not null) newContent.IsActive = HasNewOrUpdatedContent;
    }

    public override void HandleActiveTap()
    {
        Log.Info("HandleActiveTap for carousel item");
        if (Data is not { } data) return;
        if (IsComingSoon) spriteRenderer.Transform.PunchRotation(new(0, 0, 8), seconds: .6f, vibrato: 8, elasticity: .8f);
        data.mainMenu.LoadActivity(data.model);
    }

    /// <summary>Opens the activity (mini-game) of the cell, even if it is not the centre cell.</summary>
    public void LoadNewLevel()
    {
        Log.Info("TOUCH TEST");
        HandleActiveTap();
    }

    protected override void HandleTouchBegin(PointerEvent eventData)
    {
        Log.Info("Handle begin touch for carousel item");
        SetSaturation(TouchedSaturation);
    }

    protected override void HandleTouchEnd(PointerEvent eventData)
    {
        Log.Info("HandleTouch end for carousel item");
        SetSaturation(NormalSaturation);
    }

    static Texture? GetIcon(CoverFlowCellData data)
    {
        if (!data.updateBasedOnSeason || data.seasonalIcons is not { } icons) return data.Sprite;
        return icons.GetIconForSeason(VantaroSeasonManager.currentSeason);
    }

    void SetSaturation(float amount) =>
        spriteRenderer.Material.Properties.Set(colorAmountId, IsComingSoon ? amount * ComingSoonFactor : amount);

    /// <summary>Data of a cell in the main menu's cover flow: an icon, and the activity (mini-game) that it opens.</summary>
    public class CoverFlowCellData : ISharedOnCopy
    {
        public Texture? Sprite;

        public IAPProductData model = null!;

        public MainMenu mainMenu = null!;

        public VantaroCarouselIconSO? seasonalIcons;

        public bool updateBasedOnSeason;
    }
}
