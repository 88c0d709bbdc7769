using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>The icon of an activity.</summary>
public class MainMenuCoverFlowCell : AbstractCoverFlowCell
{
    // How colourful an icon is, usually and under a finger.
    const float Awake = 1, Touched = 1.1f;

    // The share of that for what cannot be played yet.
    const float Asleep = .4f;

    static readonly PropertyId colorAmountId = "_ColorAmount";

    public SpriteRenderer spriteRenderer = null!;

    /// <summary>Seen on what cannot be played yet.</summary>
    public SceneObject? comingSoon;

    bool hasDataBeenSet;

    public override string ID => "MainMenuCoverFlowCell";

    public virtual bool HasNewOrUpdatedContent => Data?.model.HasNewOrUpdatedContent == true;

    bool IsAsleep => Data?.model.IsComingSoon == true;

    /// <summary>Counts once, until it has been back in the pool.</summary>
    public override void SetData(CoverFlowCellData data)
    {
        if (hasDataBeenSet) return;
        hasDataBeenSet = true;
        base.SetData(data);
        spriteRenderer.Texture = data is { updateBasedOnSeason: true, seasonalIcons: { } icons }
            ? icons.GetIconForSeason(VantaroSeasonManager.currentSeason) : data.Sprite;
        Show(Awake);
        if (comingSoon is not null) comingSoon.IsActive = IsAsleep;
    }

    public override void SetActive(bool value, SceneObject? owner = null)
    {
        if (!value) hasDataBeenSet = false;
        base.SetActive(value, owner);
    }

    public override void HandleActiveTap()
    {
        Log.Info("HandleActiveTap for carousel item");
        if (Data is not { } data) return;
        if (IsAsleep) spriteRenderer.Transform.PunchRotation(new(0, 0, 8), .6f, vibrato: 8, elasticity: .8f);
        data.mainMenu.LoadActivity(data.model);
    }

    /// <summary>Opens its activity wherever it stands.</summary>
    public void LoadNewLevel()
    {
        Log.Info("TOUCH TEST");
        HandleActiveTap();
    }

    protected override void HandleTouchBegin(PointerEvent eventData)
    {
        Log.Info("Handle begin touch for carousel item");
        Show(Touched);
    }

    protected override void HandleTouchEnd(PointerEvent eventData)
    {
        Log.Info("HandleTouch end for carousel item");
        Show(Awake);
    }

    void Show(float amount) => spriteRenderer.Material.Properties.Set(colorAmountId, IsAsleep ? amount * Asleep : amount);

    /// <summary>What a cell shows and opens.</summary>
    public class CoverFlowCellData : IShared
    {
        public Texture? Sprite;

        public IAPProductData model = null!;

        public MainMenu mainMenu = null!;

        public VantaroCarouselIconSO? seasonalIcons;

        public bool updateBasedOnSeason;
    }
}
