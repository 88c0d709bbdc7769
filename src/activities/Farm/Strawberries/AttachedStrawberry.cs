using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>
/// Strawberry on a plant, which starts as a flower. Once a customer has ordered, tapping or dragging it moves it to the plate. Dropped
/// anywhere else, it returns to the plant.
/// </summary>
public sealed class AttachedStrawberry : Component
{
    const float FlightDuration = .4f;
    const float ReturnDuration = .5f;

    public float floorLevel;
    public StrawberryPlant parentPlant = null!;

    /// <summary>Renderer for the current model: the flower, the whole strawberry or a partly eaten one.</summary>
    public ModelRenderer strawberryBud = null!;

    public Model flower = null!;
    public Model strawberry = null!;

    /// <summary>3D models of the strawberry after one bite and after two.</summary>
    public Model[] eatenStages = [];

    /// <summary>World-space scale of the picked strawberry. Random, so that no two look alike.</summary>
    readonly float strawberryPickedSize = GameRandom.Range(.06f, .11f);

    readonly BerryGrowth growth;
    Coroutine? moving;
    bool isBeingEaten;
    bool isBeenDragged;

    public AttachedStrawberry() => growth = new(this);

    /// <summary>Attach point of the strawberry on its plant.</summary>
    public Transform Stem { get; set; } = null!;

    public bool IsStrawberry => growth.IsRipening || strawberryBud.Model != flower;

    public bool IsMoving => moving is { IsRunning: true };

    Collider TouchCollider => this.Require<Collider>();

    float SizeOnPlate => strawberryPickedSize / PlatesController.Plate2DMaxSize;

    // On its way back to the plant, the strawberry can be picked again, because a tap with a finger that slips also sends it back.
    bool IsBusy => isBeingEaten || isBeenDragged || IsMoving && Transform.Parent != Stem;

    bool CanBePicked => parentPlant.IsFullyGrown && Plates is { IsPlateReady: true, IsPlateFull: false } && !IsBusy;

    static ScrumptiousStrawberriesController Controller => ScrumptiousStrawberriesController.Instance!;

    static PlatesController Plates => Controller.plates;

    /// <summary>Turns the strawberry back into a flower on its stem.</summary>
    public void ResetStrawberry()
    {
        StopCoroutines();
        Tweening.Kill(Transform);
        growth.Reset();
        isBeingEaten = false;
        isBeenDragged = false;
        strawberryBud.Model = flower;
        Transform.SetParent(Stem, keepWorld: false);
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        Object.IsActive = true;
    }

    public void SpawnFlower() => growth.Bloom();

    public void SpawnStrawberry()
    {
        if (!IsStrawberry) RunCoroutine(growth.Ripen());
    }

    public void HandleTap(PointerEvent pointer)
    {
        if (IsBusy) return;
        Controller.HandleInteraction();
        if (Plates.Contains(this)) Plates.HandlePlateTap();
        else if (CanBePicked)
        {
            Tweening.Kill(Transform);
            MoveToPlate();
        }
        else if (IsStrawberry) RustleAndShake();
        else SpawnStrawberry();
    }

    void MoveToPlate()
    {
        // Disables the strawberry's touch collider during the flight, so that taps reach the strawberry behind it.
        TouchCollider.IsEnabled = false;
        Transform.Parent = Plates.plate2D;
        var from = Transform.Position;
        var to = Plates.AvailablePlatePosition();
        Plates.AddStrawberry(this, to);
        Over(ref moving, FlightDuration, t => Transform.Position = Vector3.Lerp(from, to, t), () =>
        {
            TouchCollider.IsEnabled = true;
            Plates.CheckStrawberryTotal(this);
        });
        growth.AppearWithSize(SizeOnPlate);
        Controller.StopSFX(AudioId.transistion);
    }

    public void HandleDragBegin(PointerEvent pointer)
    {
        if (!CanBePicked)
        {
            if (IsStrawberry) RustleAndShake();
            return;
        }

        isBeenDragged = true;
        moving?.Stop();
        Tweening.Kill(Transform);
        bool wasOnPlate = Plates.RemoveStrawberry(this);
        Transform.Parent = null;
        growth.ScaleTransform(strawberryPickedSize, bounce: wasOnPlate ? 0 : .05f);
        Controller.StopSFX(AudioId.transistion);
        Controller.ActiveCustomer?.LookAt(Transform);
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        if (isBeenDragged && !Plates.IsPlateFull) Transform.SetPose(position.With(y: MathF.Max(position.Y, floorLevel)), rotation);
    }

    public void HandleDragEnd(PointerEvent pointer)
    {
        if (!isBeenDragged) return;
        isBeenDragged = false;
        Controller.HandleInteraction();
        Controller.ActiveCustomer?.LookAt(null);
        if (CanBePicked && Plates.IsUnder(this, pointer)) DropOnPlate();
        else ReturnToPlant();
    }

    // Puts the strawberry on the player's plate, at the position at which it was dropped. If it was dropped on the customer's plate, it
    // moves to the player's plate.
    void DropOnPlate()
    {
        bool isOnPlayerPlate = Plates.IsPlayerPlateUnder(this);
        growth.Stop();
        Transform.Parent = Plates.plate2D;
        var position = isOnPlayerPlate ? Transform.Position : Plates.AvailablePlatePosition();
        Plates.AddStrawberry(this, position);
        Transform.Position = position;
        if (!isOnPlayerPlate) AppearOnPlate();
        Plates.CheckStrawberryTotal(this);
    }

    void AppearOnPlate()
    {
        Transform.LocalScale = default;
        growth.AppearWithSize(SizeOnPlate);
    }

    void ReturnToPlant()
    {
        // Height of the strawberry's hop, in local units of the stem. One local unit is about a tenth of a world unit.
        const float HopHeight = 10;
        Transform.Parent = Stem;
        growth.ScaleTransform(1, bounce: 1);
        var from = Transform.LocalPosition;
        var rotation = Transform.LocalRotation;
        Over(ref moving, ReturnDuration, t =>
        {
            Transform.LocalPosition = (from * (1 - t)).Add(y: HopHeight * Curves.Arc(t, 0, 1));
            Transform.LocalRotation = Blend.Lerp(rotation, Quaternion.Identity, t);
        });
    }

    // Shakes the strawberry on its stem. Called when the player touches it while no customer is waiting.
    void RustleAndShake()
    {
        if (isBeingEaten || IsMoving || Plates.Contains(this)) return;
        Sound.Play("sfx_leaves_rustle", Transform);
        Shake();
    }

    public void Shake()
    {
        if (IsBusy || Plates.Contains(this)) return;
        Tweening.Kill(Transform);
        Tweening.OverTime(Transform, seconds: 1.2f, t => Transform.LocalEulerAngles = new(0, 0, 30 * Curves.SineWave(t, 1)))
            .WhenEnded(() => Transform.LocalRotation = Quaternion.Identity);
    }

    public void StartBeingEaten() => isBeingEaten = true;

    /// <summary>Shows the strawberry after a bite. The third bite finishes it.</summary>
    /// <param name="level">Zero-based index of the bite.</param>
    public void GetEaten(int level)
    {
        if (level < eatenStages.Length) strawberryBud.Model = eatenStages[level];
        else Object.IsActive = false;
    }
}
