namespace Mobbi.Cars;

/// <summary>A ladder that clicks up and down, a step with each tap or pull: 0 degrees stand, 55 lie.</summary>
public sealed class TappableLadder : Component
{
    const float rotationAmount = 11;
    const float minRotation = 0;
    const float maxRotation = 55;

    /// <summary>Seconds between two steps under a finger, and the pixels that it has to move for one.⧉2</summary>
    const float nextClickDelay = .2f;
    const float DragStep = 2;

    const int ladderClickSteps = 5;

    static readonly Model rungs = Model.Create(static mesh =>
    {
        using var _ = mesh.At(Vector3.Zero, pitch: -maxRotation);
        mesh.In(Palette.Milk);
        mesh.Both(.42f, x => mesh.Box(x, .1f, 1.3f, new(.14f, .2f, 2.9f), .05f, 1));
        mesh.In(Palette.Honey);
        for (int i = 0; i < 7; i++) mesh.AddTube(.065f, 6, new(-.42f, .1f, .1f + i * .42f), new(.42f, .1f, .1f + i * .42f));
    });

    public MobbiTouchInput touchInput = null!;

    /// <summary>Another ladder that does the same.</summary>
    public Transform? electricityLadder;

    Vector2 previousEventDragPosition;
    bool tapLadderDown;
    int clickCount;
    Coroutine? drag;

    /// <param name="hinge">From there it reaches back.</param>
    internal static TappableLadder AddTo(SceneObject top, Vector3 hinge)
    {
        var sceneObject = top.AddChild("Ladder hinge", hinge, new(0, 180, 0)).AddChild("Ladder", angles: new(maxRotation, 0, 0));
        sceneObject.Add<ModelRenderer>().Model = rungs;
        var box = sceneObject.AddChild("Touch", angles: new(-maxRotation, 0, 0)).Add<BoxCollider>();
        // A little wider than the truck, whose own box would keep fingers off it.
        box.Size = new(CarBase.DeckWidth + .4f, .7f, 2.9f);
        box.Centre = new(0, .15f, 1.3f);
        var input = sceneObject.Add<MobbiTouchInput>();
        return sceneObject.Add<TappableLadder>(ladder => ladder.touchInput = input);
    }

    public void TapMoveLadder()
    {
        int angle = Angle;
        if (angle <= minRotation) tapLadderDown = true;
        else if (angle >= maxRotation) tapLadderDown = false;
        Move(tapLadderDown ? 1 : -1);
    }

    /// <summary>The angles after one step toward where the finger goes: up stands it up.</summary>
    public Vector3 GetDragRotationAmount(Vector2 position, Vector2 previousPosition)
    {
        int step = position.Y > previousPosition.Y ? -1 : 1;
        return Transform.LocalAngles with { X = Math.Clamp(Angle + step * rotationAmount, minRotation, maxRotation) };
    }

    public void PlayClickAudio(int direction)
    {
        clickCount = Math.Clamp(clickCount + direction, 0, ladderClickSteps);
        Sound.Play("sfx_cr_ladder_click", Transform);
    }

    protected override void OnCreated() => touchInput.OnPlainTouch += HandleTouch;

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    int Angle => (int)MathF.Round(Transform.LocalAngles.X);

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) TapMoveLadder();
        if (type != MobbiTouchInputType.DragBegin || pointer is null) return;
        previousEventDragPosition = pointer.Position;
        Restart(ref drag, Drag(pointer));
    }

    IEnumerator<Wait> Drag(PointerEvent pointer)
    {
        while (touchInput.IsDragging)
        {
            if (Vector2.Distance(pointer.Position, previousEventDragPosition) > DragStep)
            {
                Turn(GetDragRotationAmount(pointer.Position, previousEventDragPosition));
                yield return Wait.Seconds(nextClickDelay);
            }
            previousEventDragPosition = pointer.Position;
            yield return Wait.Frame;
        }
    }

    void Move(int step) => Turn(Transform.LocalAngles with { X = Math.Clamp(Angle + step * rotationAmount, minRotation, maxRotation) });

    void Turn(Vector3 angles)
    {
        int before = Angle;
        Transform.LocalAngles = angles;
        if (electricityLadder is not null) electricityLadder.Rotation = Transform.Rotation;
        if (Angle != before) PlayClickAudio(Math.Sign(Angle - before));
    }
}
