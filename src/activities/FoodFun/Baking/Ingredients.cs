using AudioId = Mobbi.FoodFun.TimeToBakeController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Cake ingredient. Hops into the mixing bowl when tapped, and can also be dragged there. Some subclasses need to be poured
/// (<see cref="TippingIngredient"/>) or cracked (<see cref="EggIngredient"/>) instead.
/// </summary>
public class Ingredients : BakingComponent, IPointerDown, IPointerUp, IDragBegin
{
    /// <summary>Maximum press duration that counts as a tap, in seconds.</summary>
    const float MaxTapSeconds = .3f;

    /// <summary>Duration of a hop, in seconds.</summary>
    protected const float HopTime = .85f;

    /// <summary>Distance from the bowl's opening at which a dragged ingredient drops in automatically, in units.</summary>
    const float DropInDistance = 1.55f;

    /// <summary>Parent object of the ingredient and its mat on the rack. Deactivated once the ingredient is in the bowl.</summary>
    public SceneObject parentObject = null!;

    /// <summary>Parent transform of the ingredient's visible models. They fade in colour while another ingredient is active.</summary>
    public Transform ingredientsImage = null!;

    /// <summary>Mat under the ingredient. Pulses and shrinks slightly when the player lifts the ingredient.</summary>
    public Transform emptyImage = null!;

    Coroutine? move;
    Coroutine? scaling;
    double clickStart;
    RestingPlace restingPlace = RestingPlace.Rack;

    enum RestingPlace
    {
        /// <summary>Neither on the rack nor at the tipping point, because the ingredient is moving or in the bowl.</summary>
        None,

        Rack, TippingPoint,
    }

    /// <summary>Whether the ingredient has been added to the bowl.</summary>
    public bool IsAdded { get; private set; }

    public bool IsPouring { get; protected set; }

    /// <summary>Whether the ingredient is in the bowl or on its way there. If so, it can no longer return to the rack.</summary>
    public bool IsUsed { get; protected set; }

    public bool IsOnRack => restingPlace == RestingPlace.Rack;

    /// <summary>Whether the ingredient is waiting above the bowl for the tap that pours or cracks it.</summary>
    public bool IsHeldAtTippingPoint => restingPlace == RestingPlace.TippingPoint;

    protected bool IsDragging { get; private set; }

    IngredientMat Mat => field ??= new(this);

    protected bool IsSelected => Game.ActiveIngredient == this;

    /// <summary>Whether the player can take the ingredient from the rack. False while any ingredient is being poured.</summary>
    bool IsAvailable => !IsUsed && Game.ActiveIngredient is not { IsPouring: true };

    /// <summary>World position of the bowl's opening.</summary>
    protected static Vector3 BowlPosition => Game.mixingBowl.mouth.Position;

    /// <summary>World position where the ingredient ends up in the bowl.</summary>
    protected Vector3 PositionInBowl => Game.mixingBowl.GetWorldPosition(this);

    public void OnPointerDown(PointerEvent pointer)
    {
        Game.ResetTimeout();
        clickStart = Time.Now;
        Squash();
    }

    /// <summary>Squashes the ingredient for a moment, in response to a touch or as a prompt.</summary>
    public void Squash() => ingredientsImage.PunchScale(new(.2f, -.2f, .2f), seconds: .5f, vibrato: 6);

    public void OnPointerUp(PointerEvent pointer)
    {
        Game.ResetTimeout();
        bool isTap = Time.Now - clickStart < MaxTapSeconds && !IsDragging;
        if (!isTap || !IsAvailable) return;
        if (!IsSelected) Select();
        AddIngredeint();
    }

    void Select()
    {
        Game.PlayAudio(AudioId.Ingredient_Select);
        Game.SetActiveIngredient(this);
        SetPale(false);
    }

    void SetPale(bool isPale)
    {
        float saturation = isPale ? .45f : 1;
        foreach (var renderer in ingredientsImage.GetAllInChildren<ModelRenderer>())
            renderer.Properties.Set(Surface.Saturation, saturation);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        const float DragScale = 1.6f;
        if (!IsOnRack || !IsAvailable) return;
        IsDragging = true;
        if (!IsSelected) Select();
        ScaleUp(DragScale);
        StartMove(DragRoutine(pointer));
    }

    IEnumerator<Wait> DragRoutine(PointerEvent pointer)
    {
        Game.PlayAudio(AudioId.Item_Transition);
        Game.CancelTimeout();
        var drag = new IngredientDrag(Transform, pointer);
        // Also runs in the frame in which the player releases the ingredient, because a fast pointer may have moved far since the last
        // frame.
        while (!IsUsed)
        {
            drag.Update();
            UpdateAboveBowl(drag.OffsetFromBowl);
            if (!pointer.IsDown) break;
            yield return Wait.NextFrame;
        }
        IsDragging = false;
        Game.ResetTimeout();
        if (pointer.MayBeTap && !IsUsed && !IsPouring)
        {
            // A short drag counts as a tap on the ingredient in its slot.
            restingPlace = RestingPlace.Rack;
            AddIngredeint();
        }
        else AddToBowlOrReturn(drag.OffsetFromBowl);
    }

    /// <summary>
    /// Advances the ingredient to its next step, such as a hop above the bowl. Called when the player taps the ingredient, or taps the bowl
    /// while the ingredient is active.
    /// </summary>
    public virtual void AddIngredeint()
    {
        if (IsDragging || IsUsed) return;
        AddToBowl();
        Game.SetIdleIngredients();
    }

    public void SetIdleState() => ReturnToBase(isPale: false);

    public void SetInActive() => ReturnToBase(isPale: true);

    void ReturnToBase(bool isPale)
    {
        if (IsDragging || IsUsed) return;
        SetPale(isPale);
        if (!IsOnRack) StartMove(ReturnTopping());
    }

    /// <summary>
    /// Ends all interactions with the ingredient when the player leaves. An ingredient on its way into the bowl still arrives and counts.
    /// Otherwise, it returns to the rack.
    /// </summary>
    public void SetTransitionAwayState()
    {
        SetPale(false);
        if (IsUsed) return;
        StopPouring();
        IsDragging = false;
        if (!IsOnRack) StartMove(ReturnTopping());
    }

    public void DestroyObject()
    {
        Object.Destroy();
        parentObject.Destroy();
    }

    protected virtual void AddToBowl() => StartMove(MoveIntoBowl());

    IEnumerator<Wait> MoveIntoBowl()
    {
        IsUsed = true;
        scaling?.Stop();
        Game.PlayAudio(AudioId.Ingredient_Added);
        var start = Transform.Position;
        float size = Transform.LocalScale.X;
        yield return Over(HopTime, progress =>
        {
            Transform.Position = Curves.GetThrowPosition(start, PositionInBowl, height: 4, progress);
            Transform.LocalScale = new(float.Lerp(size, .75f, progress) + .5f * Curves.Arc(progress));
        });
        HideIngredient();
    }

    protected virtual void StopPouring() { }

    /// <summary>Puts the ingredient in its final state when it lands in the bowl.</summary>
    protected virtual void LandInBowl()
    {
        Game.mixingBowl.AddIngredient(this);
        this.Require<Collider>().IsEnabled = false;
    }

    /// <summary>Called every frame while the ingredient is being dragged. Makes it drop into the bowl once it is close enough.</summary>
    /// <param name="offsetFromBowl">Offset from the bowl's opening to the pointer, in the vertical plane of the bowl.</param>
    protected virtual void UpdateAboveBowl(Vector2 offsetFromBowl) => IsUsed = offsetFromBowl.Length() < DropInDistance;

    /// <summary>
    /// Handles the end of a drag. Adds the ingredient to the bowl if it was released above the bowl, or else returns it to the rack.
    /// </summary>
    protected virtual void AddToBowlOrReturn(Vector2 offsetFromBowl)
    {
        if (IsUsed || MixingBowl.IsOver(offsetFromBowl)) AddToBowl();
        else StartMove(ReturnTopping());
    }

    /// <summary>Runs a coroutine that moves the ingredient, replacing any current movement.</summary>
    protected void StartMove(IEnumerator<Wait> steps) => StartMove(Wait.For(steps));

    /// <summary>Starts moving the ingredient, replacing any current movement.</summary>
    protected void StartMove(Wait movement)
    {
        move?.Stop();
        LeaveRack();
        move = RunCoroutine(WaitFor(movement));

        static IEnumerator<Wait> WaitFor(Wait movement)
        {
            yield return movement;
        }
    }

    void LeaveRack()
    {
        if (IsOnRack) Mat.ScaleDownEmptyImage();
        restingPlace = RestingPlace.None;
    }

    protected void StayAtTippingPoint() => restingPlace = RestingPlace.TippingPoint;

    protected void ScaleUp(float scaleSize)
    {
        var start = Transform.LocalScale;
        Over(ref scaling, seconds: .25f, progress => Transform.LocalScale = Vector3.Lerp(start, new(scaleSize), progress));
    }

    protected IEnumerator<Wait> ReturnTopping()
    {
        StopPouring();
        scaling?.Stop();
        var startPosition = Transform.LocalPosition;
        var startRotation = Transform.LocalRotation;
        var startScale = Transform.LocalScale;
        yield return Over(.5f, progress =>
        {
            var position = Curves.GetThrowPosition(startPosition, default, height: 50 * Unit, progress);
            Transform.SetLocalTransform(position, Blend.Lerp(startRotation, Quaternion.Identity, progress),
                Vector3.Lerp(startScale, Vector3.One, progress));
        }, onComplete: () =>
        {
            LandOnRack();
            if (IsSelected) Game.SetIdleIngredients();
        });
    }

    void LandOnRack()
    {
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        Mat.Reset();
        restingPlace = RestingPlace.Rack;
    }

    /// <summary>Marks the ingredient as added to the bowl, and hides its empty slot on the rack.</summary>
    protected Coroutine HideIngredient()
    {
        LandInBowl();
        MarkAsAdded();
        if (Game.ActiveIngredient is null || IsSelected) Game.SetIdleIngredients();
        return Over(.55f, progress => parentObject.Transform.LocalScale = new(1 - progress + .75f * Curves.Arc(progress)),
            onComplete: () => parentObject.IsActive = false);
    }

    void MarkAsAdded()
    {
        if (IsAdded) return;
        IsAdded = true;
        Game.IngredientsAdded();
    }
}
