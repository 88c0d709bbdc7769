namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for a stack of bricks in the cat rescue, which is either a staircase base in the ground, or a pillar that the player drags
/// onto a base. A pillar that does not fit returns to the cloud menu.
/// </summary>
public sealed class StackedBricksPillar : Component, IPointerUp, IDrag
{
    /// <summary>Maximum distance at which a pillar snaps to the top of a base, as a fraction of the screen height.</summary>
    const float SnapDistance = .15f;

    public ModelRenderer modelRenderer = null!;

    readonly PillarFlight flight;
    float floorLevel;

    public StackedBricksPillar() => flight = new(this);

    /// <summary>Height of the brick stack, in bricks.</summary>
    public int Tier { get; set; }

    /// <summary>Height that a staircase base must reach together with its pillar, in bricks.</summary>
    public int TargetTier { get; set; }

    /// <summary>Index of the bricks' colour in <see cref="PillarModels.Colours"/>.</summary>
    public int ColourIndex { get; private set; }

    /// <summary>Pillar that the player has placed on this base, or null.</summary>
    public StackedBricksPillar? AttachedPillar { get; set; }

    /// <summary>
    /// Position of the upper end of the brick stack in world space, where the next pillar stands. For a complete base, this is the top of
    /// its pillar.
    /// </summary>
    public Vector3 Top => Transform.Position.Add(y: Tier * Grid.LayerHeight);

    static CatRescueGameController Game => CatRescueGameController.Instance;

    /// <summary>Whether this pillar has the right height for a staircase base.</summary>
    public bool IsCorrectFor(StackedBricksPillar basePillar) => basePillar.Tier + Tier == basePillar.TargetTier;

    /// <summary>Builds the brick stack with the given number of bricks and colour index.</summary>
    public void Build(int segmentsCount, int colourIndex)
    {
        Tier = segmentsCount;
        ColourIndex = colourIndex;
        modelRenderer.Model = PillarModels.Get(segmentsCount);
        modelRenderer.Colour = PillarModels.Colours[colourIndex];
    }

    /// <summary>Hands over a drag that began in the cloud menu to the pillar itself.</summary>
    public void MenuDragOut(PointerEvent eventData)
    {
        Object.IsActive = true;
        eventData.Dragged = Object;
        eventData.Pressed = Object;
        Transform.Position = GetPointUnder(eventData);
        Game.BlockAudio();
    }

    public void OnDrag(PointerEvent pointer)
    {
        var position = GetPointUnder(pointer);
        var aboveFloor = position with { Y = MathF.Max(position.Y, floorLevel) };
        Transform.Position = GetSnappingBase(position)?.Top ?? aboveFloor;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        var basePillar = GetSnappingBase(GetPointUnder(pointer));
        if (basePillar is null) IncompleteDrag();
        else if (IsCorrectFor(basePillar)) Game.CorrectDrag(basePillar, this);
        else
        {
            flight.SnapBackToMenu();
            Game.IncorrectDrag();
        }
    }

    /// <summary>Makes the pillar fly from the cloud menu to a base that it fits.</summary>
    public void AutoSnapFromMenu(StackedBricksPillar target, RescuePillarDragOutElement menuElement)
    {
        Game.BlockAudio();
        Object.IsActive = true;
        flight.PlaceAt(menuElement);
        flight.FlyToBase(target);
    }

    protected override void OnStarted() => floorLevel = Game.growingTree.Transform.Position.Y;

    /// <summary>
    /// Called when the player releases the pillar away from all bases. A pillar that fits the next base flies there, and any other pillar
    /// returns to the cloud menu.
    /// </summary>
    void IncompleteDrag()
    {
        if (Game.NextBase is { } nextBase && IsCorrectFor(nextBase)) flight.FlyToBase(nextBase);
        else flight.SnapBackToMenu();
    }

    /// <summary>Returns the free staircase base to which a pillar at the given position snaps, or null.</summary>
    StackedBricksPillar? GetSnappingBase(Vector3 position)
    {
        if (Camera.Main is not { } camera) return null;
        var screenPosition = camera.ToScreen(position).AsVector2();
        var nearest = Game.ActiveBases.MinBy(GetScreenDistance);
        return nearest is not null && GetScreenDistance(nearest) < SnapDistance * Screen.Height ? nearest : null;

        float GetScreenDistance(StackedBricksPillar pillar) => Vector2.Distance(screenPosition, camera.ToScreen(pillar.Top).AsVector2());
    }

    /// <summary>Returns the point in the pillars' drag plane below the pointer.</summary>
    Vector3 GetPointUnder(PointerEvent pointer) => Game.DraggingPlane.GetPointUnder(pointer, Camera.Main) ?? Transform.Position;
}
