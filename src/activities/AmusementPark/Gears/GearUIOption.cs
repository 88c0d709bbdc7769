namespace Mobbi.AmusementPark;

/// <summary>A place of the tray that holds one gear. A pull takes it out, a tap selects it for the peg that is tapped next.</summary>
sealed class GearUIOption : Component
{
    /// <summary>Of a gear that wants to be noticed.</summary>
    public const float WiggleTime = .8f;

    const float SelectedScale = 1.15f;

    public MobbiTouchInput touchInput = null!;

    /// <summary>Behind the gear, in its colour.</summary>
    public ModelRenderer selectedOptionImage = null!;

    public List<GearOption> gearOptions = [];

    Coroutine? wiggle;
    SceneObject? optionImage;

    /// <summary>A design: how it looks in the tray, and the gear that comes out.</summary>
    public sealed record GearOption(SceneObject GearUISprite, Colour GearUIColor, SmallGear GearPrefab);

    /// <summary>Its gear is still here.</summary>
    public bool IsActive { get; private set; }

    public SmallGear SmallGearPrefab { get; set; } = null!;

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    /// <summary>For a new level, with a gear of any design.</summary>
    public void Reset()
    {
        optionImage?.IsActive = false;
        var design = Chance.Pick(gearOptions);
        (optionImage, selectedOptionImage.Colour, SmallGearPrefab) = (design.GearUISprite, design.GearUIColor, design.GearPrefab);
        SetActive(true);
        SetActiveTapOption(false);
    }

    public void SetActive(bool state)
    {
        IsActive = state;
        optionImage?.IsActive = state;
    }

    public void SetActiveTapOption(bool state)
    {
        Transform.LocalScale = new(state ? SelectedScale : 1);
        selectedOptionImage.Object.IsActive = state;
        if (state) Game.PlayAudio(GearsPuzzleController.AudioID.Brick_Click);
    }

    /// <summary>Swings and swells.</summary>
    public static void Wiggle(Transform gear, float progress, float direction = 1)
    {
        gear.LocalAngles = new(0, 0, 20 * MathF.Sin(4 * MathF.PI * progress) * direction);
        gear.LocalScale = new(1 + .15f * MathF.Sin(MathF.PI * progress));
    }

    public void HandleTimeOut()
    {
        float direction = Chance.Happens(.5f) ? 1 : -1;
        Over(ref wiggle, WiggleTime, progress => Wiggle(Transform, progress, direction), ResetTimeOut);
    }

    public void ResetTimeOut()
    {
        wiggle?.Stop();
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = new(Game.ActiveTapGearUIOption == this ? SelectedScale : 1);
    }

    protected override void OnCreated() => touchInput.OnPlainTouch += HandleTouch;

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    void HandleTouch(PointerEvent? eventData, float value, MobbiTouchInputType type)
    {
        if (Game.train.IsInactive || Game.IsGearsComplete || !IsActive) return;
        if (type == MobbiTouchInputType.DragBegin) DragOut(eventData!);
        else if (type == MobbiTouchInputType.Tap && Game.ActiveDragSmallGear is null) Select();
    }

    void DragOut(PointerEvent pointer)
    {
        SetActive(false);
        SetActiveTapOption(false);
        Game.ToggleOffTappedOptions();
        var gear = Game.SpawnSmallGear(SmallGearPrefab);
        gear.Transform.Position = gear.Transform.Position with { X = Transform.Position.X, Y = Transform.Position.Y };
        gear.SetActiveGerUIOption(this);
        Pointers.Transfer(pointer, gear.Object);
        touchInput.CancelDrag();
    }

    void Select()
    {
        SetActiveTapOption(true);
        Game.SetActiveTapGearUIOption(this);
        Game.SetActiveTapSmallGear(null);
        if (Game.ActiveTapSnapPeg is { } peg) Game.SpawnSmallGear(SmallGearPrefab).TapSpawnGear(peg, this);
    }
}
