using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>
/// A flower that ripens into a berry. Once an order is shown, a tap or a drag takes it to the plate; dropped elsewhere, it hops back.
/// </summary>
public sealed class AttachedStrawberry : Component
{
    // Within this, to the side and upward, a drop is on a plate.
    const float PlateDistance = .75f;
    const float TransitionDuration = .4f, ReturnDuration = .5f;

    public float floorLevel;
    public StrawberryPlant parentPlant = null!;

    /// <summary>Shows one of the models.</summary>
    public ModelRenderer strawberryBud = null!;
    public Model flower = null!, strawberry = null!;

    /// <summary>After the first bite, and after the second.</summary>
    public Model[] eatenStages = [];

    // Its scale in the world once it is picked; no two are alike.
    readonly float strawberryPickedSize = Chance.Between(.06f, .11f);
    Coroutine? moving, scaling;
    bool isGrowing, isEaten, isBeenDragged;

    /// <summary>It hangs in the middle of that.</summary>
    public Transform Stem { get; set; } = null!;

    public bool IsStrawberry => isGrowing || strawberryBud.Model != flower;

    public bool IsMoving => moving is { IsRunning: true };

    Collider Grip => this.Require<Collider>();

    float SizeOnPlate => strawberryPickedSize / PlatesController.Plate2DMaxSize;

    bool MayBePicked =>
        parentPlant.IsFullyGrown && Plates is { IsPlateReady: true, IsPlateFull: false } && !isEaten && !IsMoving && !isBeenDragged;

    static ScrumptiousStrawberriesController Patch => ScrumptiousStrawberriesController.Instance!;

    static PlatesController Plates => Patch.plates;

    /// <summary>It is a flower on its stem again.</summary>
    public void ResetStrawberry()
    {
        StopCoroutines();
        Tweening.Kill(Transform);
        isGrowing = isEaten = isBeenDragged = false;
        strawberryBud.Model = flower;
        Transform.SetParent(Stem, keepWorld: false);
        Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
        Object.IsActive = true;
    }

    public void SpawnFlower()
    {
        Transform.LocalScale = new(.01f);
        scaling = After(Chance.Between(0, .5f), () => ScaleTransform(1, bounce: .55f));
    }

    public void SpawnStrawberry()
    {
        if (!IsStrawberry) Run(Ripen());
    }

    public void Shake()
    {
        if (isEaten || IsMoving || isBeenDragged || Plates.Contains(this)) return;
        Tweening.Kill(Transform);
        Tweening.OverTime(Transform, 1.2f, t => Transform.LocalAngles = new(0, 0, 30 * Curves.Swing(t, 1)))
            .WhenKilled(() => Transform.LocalRotation = Quaternion.Identity);
    }

    public void StartBeingEaten() => isEaten = true;

    /// <param name="level">The number of the bite, from 0. The third is the last.</param>
    public void GetEaten(int level)
    {
        if (level < eatenStages.Length) strawberryBud.Model = eatenStages[level];
        else Object.IsActive = false;
    }

    public void HandleTap(PointerEvent finger)
    {
        if (isEaten || IsMoving || isBeenDragged) return;
        Patch.HandleInteraction();
        if (Plates.Contains(this)) Plates.HandlePlateTap();
        else if (MayBePicked)
        {
            Tweening.Kill(Transform);
            MoveToPlate();
        }
        else if (IsStrawberry) Cling();
        else SpawnStrawberry();
    }

    public void HandleDragBegin(PointerEvent finger)
    {
        if (!MayBePicked)
        {
            if (IsStrawberry) Cling();
            return;
        }

        isBeenDragged = true;
        Tweening.Kill(Transform);
        bool wasOnPlate = Plates.RemoveStrawberry(this);
        Transform.Parent = null;
        ScaleTransform(strawberryPickedSize, bounce: wasOnPlate ? 0 : .05f);
        Patch.StopSFX(AudioId.transistion);
        Patch.ActiveCustomer?.LookAt(Transform);
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent finger)
    {
        if (isBeenDragged && !Plates.IsPlateFull) Transform.SetPose(position.With(y: MathF.Max(position.Y, floorLevel)), rotation);
    }

    public void HandleDragEnd(PointerEvent finger)
    {
        if (!isBeenDragged) return;
        isBeenDragged = false;
        Patch.HandleInteraction();
        Patch.ActiveCustomer?.LookAt(null);
        if (MayBePicked && (IsOver(Plates.plate2D) || IsOver(Plates.plate3D) || IsSeenOverPlate(finger))) DropOnPlate();
        else ReturnToPlant();
    }

    // Nobody waits for it now. It holds on to its stem, but it has felt the finger.
    void Cling()
    {
        if (isEaten || IsMoving || Plates.Contains(this)) return;
        Sound.Play("sfx_leaves_rustle", Transform);
        Shake();
    }

    IEnumerator<Wait> Ripen()
    {
        isGrowing = true;
        scaling?.Stop();
        float from = Transform.LocalScale.X;
        yield return Over(.3f, t => Transform.LocalScale = new(from * (1 - Ease.Default.At(t))));
        strawberryBud.Model = strawberry;
        Patch.PlaySFX(AudioId.grow_03);
        yield return Over(.25f, t => Transform.LocalScale = new(Easing.Elastic.Out(t)));
        isGrowing = false;
        parentPlant.BerryGrown();
    }

    void MoveToPlate()
    {
        // In flight it must not take the tap that is meant for the berry behind it.
        Grip.IsEnabled = false;
        Transform.Parent = Plates.plate2D;
        var (from, to) = (Transform.Position, Plates.AddStrawberry(this, Plates.AvailablePlatePosition()));
        Over(ref moving, TransitionDuration, t => Transform.Position = Vector3.Lerp(from, to, t), () =>
        {
            Grip.IsEnabled = true;
            Plates.CheckStrawberryTotal(this);
        });
        ScaleTransform(SizeOnPlate, bounce: .55f);
        Patch.StopSFX(AudioId.transistion);
    }

    // On the child's plate it stays where it is; from the customer's it pops up there.
    void DropOnPlate()
    {
        bool stays = IsOver(Plates.plate2D);
        scaling?.Stop();
        Transform.Parent = Plates.plate2D;
        Transform.Position = Plates.AddStrawberry(this, stays ? Transform.Position : Plates.AvailablePlatePosition());
        if (!stays)
        {
            Transform.LocalScale = default;
            ScaleTransform(SizeOnPlate, bounce: .55f);
        }

        Plates.CheckStrawberryTotal(this);
    }

    void ReturnToPlant()
    {
        // A stem's units are about a tenth of the world's.
        const float HopHeight = 10;
        Transform.Parent = Stem;
        ScaleTransform(1, bounce: 1);
        var (from, turned) = (Transform.LocalPosition, Transform.LocalRotation);
        Over(ref moving, ReturnDuration, t =>
        {
            Transform.LocalPosition = (from * (1 - t)).Add(y: HopHeight * Curves.Arc(t, 0, 1));
            Transform.LocalRotation = Blend.Lerp(turned, Quaternion.Identity, t);
        });
    }

    void ScaleTransform(float targetScale, float bounce)
    {
        float from = Transform.LocalScale.X;
        Over(ref scaling, TransitionDuration,
            t => Transform.LocalScale = new(float.Lerp(from, targetScale, t) + bounce * MathF.Sin(t * MathF.PI)));
    }

    // Also on its rim, and whatever lies between the berry and the customer's.
    bool IsSeenOverPlate(PointerEvent finger) =>
        ScreenBounds.IsDrag(finger) && new ScreenBounds(Object, Camera.Of(this), finger)
            .FindDropTarget([Plates.plate2D, Plates.plate3D]) is not null;

    bool IsOver(Transform plate) => (Transform.Position - plate.Position).With(z: 0).Length() < PlateDistance;
}
