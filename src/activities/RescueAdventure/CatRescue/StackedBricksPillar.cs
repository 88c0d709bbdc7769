namespace Mobbi.RescueAdventure;

/// <summary>
/// Stack of bricks in the cat rescue: either a fixed staircase base, or a pillar that the player drags onto a base. A pillar that does not
/// fit returns to the cloud menu.
/// </summary>
public sealed class StackedBricksPillar : Component, IPointerUp, IDrag
{
    /// <summary>Maximum screen distance for a pillar to snap to the top of a base, as a fraction of the screen height.</summary>
    const float SnapDistance = .15f;

    public ModelRenderer modelRenderer = null!;

    readonly PillarFlight flight;
    float floorLevel;

    public StackedBricksPillar() => flight = new(this);

    /// <summary>Height of the brick stack, in bricks.</summary>
    public int Tier { get; set; }

    /// <summary>Required total height of a staircase base and the pillar on it, in bricks.</summary>
    public int TargetTier { get; set; }

    /// <summary>Index of the brick colour in <see cref="PillarModels.Colours"/>.</summary>
    public int ColourIndex { get; private set; }

    /// <summary>Pillar that the player has placed on this base, or null if the base is free.</summary>
    public StackedBricksPillar? AttachedPillar { get; set; }

    /// <summary>
    /// World position of the top of this brick stack, where the next pillar is placed. For a complete base, this is the top of its pillar.
    /// </summary>
    public Vector3 Top => Transform.Position.Add(y: Tier * Grid.LayerHeight);

    static CatRescueGameController Game => CatRescueGameController.Instance;

    /// <summary>Whether this pillar has the right height for the given staircase base.</summary>
    public bool IsCorrectFor(StackedBricksPillar basePillar) => basePillar.Tier + Tier == basePillar.TargetTier;

    /// <summary>Sets the height and colour of the brick stack, and updates its model.</summary>
    /// <param name="segmentsCount">Number of bricks.</param>
    /// <param name="colourIndex">Index in <see cref="PillarModels.Colours"/>.</param>
    public void Build(int segmentsCount, int colourIndex)
    {
        Tier = segmentsCount;
        ColourIndex = colourIndex;
        modelRenderer.Model = PillarModels.Get(segmentsCount);
        modelRenderer.Colour = PillarModels.Colours[colourIndex];
    }

    /// <summary>Shows the pillar under the pointer, and takes over the drag that began on its icon in the cloud menu.</summary>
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

    /// <summary>Makes the pillar fly from the cloud menu to a matching base.</summary>
    public void AutoSnapFromMenu(StackedBricksPillar target, RescuePillarDragOutElement menuElement)
    {
        Game.BlockAudio();
        Object.IsActive = true;
        flight.PlaceAt(menuElement);
        flight.FlyToBase(target);
    }

    protected override void OnStarted() => floorLevel = Game.growingTree.Transform.Position.Y;

    /// <summary>
    /// Handles a pillar that was released away from all bases: it flies to the next base if it fits there, and otherwise back to the cloud
    /// menu.
    /// </summary>
    void IncompleteDrag()
    {
        if (Game.NextBase is { } nextBase && IsCorrectFor(nextBase)) flight.FlyToBase(nextBase);
        else flight.SnapBackToMenu();
    }

    /// <summary>Returns the free staircase base within snapping distance of a position, or null if there is none.</summary>
    StackedBricksPillar? GetSnappingBase(Vector3 position)
    {
        if (Camera.Main is not { } camera) return null;
        var screenPosition = camera.ToScreen(position).AsVector2();
        var nearest = Game.ActiveBases.MinBy(GetScreenDistance);
        return nearest is not null && GetScreenDistance(nearest) < SnapDistance * Screen.Height ? nearest : null;

        float GetScreenDistance(StackedBricksPillar pillar) => Vector2.Distance(screenPosition, camera.ToScreen(pillar.Top).AsVector2());
    }

    /// <summary>Projects the pointer onto the pillars' drag plane.</summary>
    Vector3 GetPointUnder(PointerEvent pointer) => Game.DraggingPlane.GetPointUnder(pointer, Camera.Main) ?? Transform.Position;
}
