namespace Mobbi.AmusementPark;

/// <summary>
/// Slot for one gear in the gear puzzle's tray. The player drags the gear onto the board, or taps the gear and then a peg.
/// </summary>
sealed class GearUIOption : Component
{
    /// <summary>Gear design: the model and colour in the tray, and the prefab for the board of the gear puzzle.</summary>
    public sealed record GearOption(SceneObject GearUISprite, Colour GearUIColor, SmallGear GearPrefab);

    /// <summary>Duration of the wiggle that draws attention to a gear in the tray, in seconds.</summary>
    public const float WiggleTime = .8f;

    /// <summary>Scale of a selected gear in the tray.</summary>
    const float SelectedScale = 1.15f;

    public MobbiTouchInput touchInput = null!;

    /// <summary>Renderer of the ring that marks the gear as selected.</summary>
    public ModelRenderer selectedOptionImage = null!;

    public List<GearOption> gearOptions = [];

    Coroutine? wiggle;
    SceneObject? optionImage;

    /// <summary>Whether the slot still holds its gear.</summary>
    public bool IsActive { get; private set; }

    public SmallGear SmallGearPrefab { get; set; } = null!;

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    protected override void OnCreated()
    {
        // A shorter drag is a tap whose finger slips.
        touchInput.requiresDeliberateDrag = true;
        touchInput.OnTouchOrLenientTap += HandleTouch;
    }

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    /// <summary>Refills the slot with a gear of a random design.</summary>
    public void Reset()
    {
        optionImage?.IsActive = false;
        var design = GameRandom.Pick(gearOptions);
        optionImage = design.GearUISprite;
        selectedOptionImage.Colour = design.GearUIColor;
        SmallGearPrefab = design.GearPrefab;
        SetActive(true);
        SetActiveTapOption(false);
    }

    /// <summary>Shows or hides the gear in the tray.</summary>
    public void SetActive(bool state)
    {
        IsActive = state;
        optionImage?.IsActive = state;
    }

    /// <summary>Highlights the gear in the tray as selected, or removes the highlight.</summary>
    public void SetActiveTapOption(bool state)
    {
        Transform.LocalScale = new(state ? SelectedScale : 1);
        selectedOptionImage.Object.IsActive = state;
        if (state) Game.PlayAudio(GearsPuzzleController.AudioID.Brick_Click);
    }

    /// <summary>Sets a gear's rotation and scale for one frame of the wiggle that draws attention to it.</summary>
    /// <param name="progress">Progress of the wiggle, from 0 to 1.</param>
    /// <param name="direction">Direction of the wiggle: 1 or -1.</param>
    public static void Wiggle(Transform gear, float progress, float direction = 1)
    {
        gear.LocalEulerAngles = new(0, 0, 20 * MathF.Sin(4 * MathF.PI * progress) * direction);
        gear.LocalScale = new(1 + .15f * MathF.Sin(MathF.PI * progress));
    }

    public void HandleTimeOut()
    {
        float direction = GameRandom.Happens(.5f) ? 1 : -1;
        Over(ref wiggle, WiggleTime, progress => Wiggle(Transform, progress, direction), ResetTimeOut);
    }

    public void ResetTimeOut()
    {
        wiggle?.Stop();
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = new(Game.ActiveTapGearUIOption == this ? SelectedScale : 1);
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (!Game.train.IsDriving || Game.IsGearsComplete || !IsActive) return;
        if (type == MobbiTouchInputType.DragBegin) DragOut(pointer!);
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
