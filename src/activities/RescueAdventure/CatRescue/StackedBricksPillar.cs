namespace Mobbi.RescueAdventure;

/// <summary>
/// Some bricks on top of each other: a base that waits for more, or a pillar that a finger pulls out of the cloud. Let go at a base it
/// stays there if it fits, and else flies back.
/// </summary>
public sealed class StackedBricksPillar : Component, IPointerUp, IDrag
{
    /// <summary>How near to the top of a base it snaps, as a share of the screen's height.</summary>
    const float SnapDistance = .15f;

    const float ReturnTime = .25f;
    const float FlyTime = .5f;

    public ModelRenderer look = null!;

    float floorLevel;

    /// <summary>In bricks.</summary>
    public int Tier { get; set; }

    /// <summary>How high a base is to be with its pillar.</summary>
    public int TargetTier { get; set; }

    /// <summary>One of the colours of all pillars.</summary>
    public int Colour { get; private set; }

    /// <summary>On a base.</summary>
    public StackedBricksPillar? AttachedPillar { get; set; }

    /// <summary>Where the next one stands. A filled base is as high as both together.</summary>
    public Vector3 Top => Transform.Position.Add(y: Tier * Grid.Layer);

    static CatRescueGameController Game => CatRescueGameController.Instance;

    public void Build(int segmentsCount, int colour)
    {
        Tier = segmentsCount;
        Colour = colour;
        look.Model = CatToys.Pillar(segmentsCount);
        look.Colour = CatToys.Colours[colour];
    }

    /// <summary>A finger has pulled it out of the cloud, and goes on as its own.</summary>
    public void MenuDragOut(PointerEvent eventData)
    {
        Object.IsActive = true;
        eventData.Pressed = eventData.Dragged = Object;
        Transform.Position = PointUnder(eventData);
        Game.BlockAudio();
    }

    public void OnDrag(PointerEvent pointer)
    {
        var position = PointUnder(pointer);
        Transform.Position = GetSnappingBase(position)?.Top ?? position with { Y = MathF.Max(position.Y, floorLevel) };
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (GetSnappingBase(PointUnder(pointer)) is not { } there) IncompleteDrag();
        else if (there.Tier + Tier == there.TargetTier) Game.CorrectDrag(there, this);
        else
        {
            SnapBackToMenu();
            Game.IncorrectDrag();
        }
    }

    /// <summary>Flies from the cloud to a base that it fits on.</summary>
    public void AutoSnapFromMenu(StackedBricksPillar target, RescuePillarDragOutElement menuElement)
    {
        Game.BlockAudio();
        Object.IsActive = true;
        Transform.Position = PositionOf(menuElement);
        AutoSnap(target);
    }

    protected override void OnStarted() => floorLevel = Game.growingTree.Transform.Position.Y;

    /// <summary>Let go anywhere, it still finds the highest open base if it is the one for that.</summary>
    void IncompleteDrag()
    {
        if (Game.ActiveBases is [var first, ..] && first.Tier + Tier == first.TargetTier) AutoSnap(first);
        else SnapBackToMenu();
    }

    StackedBricksPillar? GetSnappingBase(Vector3 position)
    {
        if (Camera.Main is not { } camera) return null;
        var point = camera.ToScreen(position).AsVector2();
        float Distance(StackedBricksPillar pillar) => Vector2.Distance(point, camera.ToScreen(pillar.Top).AsVector2());
        return Game.ActiveBases.MinBy(Distance) is { } nearest && Distance(nearest) < SnapDistance * Screen.Height ? nearest : null;
    }

    void AutoSnap(StackedBricksPillar target)
    {
        // Nobody else may fly there.
        Game.ActiveBases.Remove(target);
        FlyTo(() => target.Top, FlyTime, () => Game.CorrectDrag(target, this));
    }

    void SnapBackToMenu()
    {
        var element = Game.cloudMenuController.GetMenuElement(this);
        FlyTo(() => element.IsAlive() ? PositionOf(element) : Transform.Position, ReturnTime, () =>
        {
            if (element.IsAlive()) element.Appear();
            Object.IsActive = false;
        });
    }

    void FlyTo(Func<Vector3> goal, float seconds, Action onComplete)
    {
        var from = Transform.Position;
        Over(seconds, progress => Transform.Position = Vector3.Lerp(from, goal(), Ease.OutQuad.Evaluate(progress)), onComplete);
    }

    Vector3 PointUnder(PointerEvent pointer) => Game.DraggingPlane.PointUnder(pointer, Camera.Main) ?? Transform.Position;

    Vector3 PositionOf(RescuePillarDragOutElement element)
    {
        var camera = Camera.For(this);
        return GeometryClasses.GetPlaneAndRayIntersectionPoint(Game.DraggingPlane,
            camera.RayThrough(camera.ToScreen(element.Transform.Position).AsVector2()));
    }
}
