namespace Mobbi.FestiveFun;

/// <summary>Present that comes down the chimney. It is a brick that the player can add to the building.</summary>
public sealed class Gift_DECK : KiroBrick
{
    /// <summary>
    /// Makes the present drop to the floor and bounce to its final position. The player cannot touch it until it has landed.
    /// </summary>
    /// <param name="floor">Position where the present first hits the floor.</param>
    /// <param name="end">Final position of the present.</param>
    public void ThrowIntoRoom(Vector3 floor, Vector3 end)
    {
        StartEarly();
        BecomeLoose();
        RunCoroutine(Fly(floor, end));
    }

    IEnumerator<Wait> Fly(Vector3 floor, Vector3 end)
    {
        SetTouchable(false);
        yield return DropTo(floor);
        yield return BounceTo(FindFreePosition(end));
        SetTouchable(true);
        rgdbody?.IsDynamic = true;
    }

    void SetTouchable(bool isTouchable)
    {
        SetSolid(isTouchable);
        Interactable = isTouchable;
    }

    // Drops the present down the chimney, where it is still small, and out of the fireplace.
    Coroutine DropTo(Vector3 floor)
    {
        const float ScaleInChimney = .3f;
        var chimney = Transform.Position;
        return Over(.5f, progress =>
        {
            // The present must be below the arch before it comes out.
            float exitProgress = MathF.Max(0, 2 * progress - 1);
            var position = Blend.Lerp(chimney, floor, exitProgress);
            Transform.Position = position with { Y = Blend.Lerp(chimney.Y, floor.Y, Easing.Quadratic.In(progress)) };
            Transform.LocalScale = new(Blend.Lerp(ScaleInChimney, 1, exitProgress));
        });
    }

    Coroutine BounceTo(Vector3 end)
    {
        // High enough to fly over most buildings.
        const float Height = 3.1f;
        var start = Transform.Position;
        return Over(.5f, progress => Transform.Position = Curves.GetThrowPosition(start, end, Height, progress));
    }

    // Returns the lowest position above the given one where the present does not land inside a loose brick.
    Vector3 FindFreePosition(Vector3 position)
    {
        // Low enough for the present to stay on the screen. If the heap of bricks is higher, the present lands inside it.
        const float MaxHeight = 3;
        for (float height = 0; height < MaxHeight; height += Grid.LayerHeight)
            if (!OverlapsBrick(position.Add(y: height))) return position.Add(y: height);
        return position;
    }

    bool OverlapsBrick(Vector3 position)
    {
        const float Tolerance = .1f;
        var box = this.Require<BoxCollider>();
        var size = box.Size - new Vector3(Tolerance);
        List<Collider> overlaps = [];
        Physics.FindOverlaps(position + box.Centre, size, Quaternion.Identity, overlaps, includeTriggers: false);
        return overlaps.Exists(static other => other.GetInParents<KiroBrick>() is not null);
    }

    protected override void BlockCliked() => SceneController_DECK.Instance.HasPlacedGiftOnPlinth();

    protected override void OnBecameInvisible()
    {
        SceneController_DECK.Instance.AliveOrNull()?.RemoveGiftFromScene(this);
        base.OnBecameInvisible();
    }
}
