namespace Mobbi.RescueAdventure;

/// <summary>Animates a pillar that the player has released: it flies to the matching base, or back to the cloud menu.</summary>
sealed class PillarFlight(StackedBricksPillar pillar)
{
    /// <summary>Duration of the flight back to the cloud menu, in seconds.</summary>
    const float ReturnTime = .25f;

    /// <summary>Duration of the flight to a base, in seconds.</summary>
    const float FlyTime = .5f;

    static CatRescueGameController Game => CatRescueGameController.Instance;

    /// <summary>Instantly moves the pillar to the position of its cloud menu element.</summary>
    public void PlaceAt(RescuePillarDragOutElement menuElement) => pillar.Transform.Position = GetPosition(menuElement);

    public void FlyToBase(StackedBricksPillar target)
    {
        // Removes the base from the free bases immediately, so that no other pillar can fly there.
        Game.ReserveBase(target);
        FlyTo(() => target.Top, FlyTime, () => Game.CorrectDrag(target, pillar));
    }

    public void SnapBackToMenu()
    {
        var element = Game.cloudMenuController.GetMenuElement(pillar);
        FlyTo(() => element.IsAlive() ? GetPosition(element) : pillar.Transform.Position, ReturnTime, () =>
        {
            if (element.IsAlive()) element.Appear();
            pillar.Object.IsActive = false;
        });
    }

    void FlyTo(Func<Vector3> getTarget, float seconds, Action onComplete)
    {
        var body = pillar.Transform;
        var startPosition = body.Position;
        pillar.Over(seconds, progress => body.Position = Vector3.Lerp(startPosition, getTarget(), Ease.OutQuad.Evaluate(progress)),
            onComplete);
    }

    /// <summary>Projects the screen position of a menu element onto the pillars' drag plane. Returns a world position.</summary>
    Vector3 GetPosition(RescuePillarDragOutElement element)
    {
        var camera = Camera.GetCameraOf(pillar);
        return GeometryClasses.GetPlaneAndRayIntersectionPoint(Game.DraggingPlane,
            camera.RayThrough(camera.ToScreen(element.Transform.Position).AsVector2()));
    }
}
