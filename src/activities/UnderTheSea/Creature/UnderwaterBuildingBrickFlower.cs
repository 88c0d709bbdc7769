namespace Mobbi.UnderTheSea;

/// <summary>A flower to build with. A tap spins it, and with it all flowers that are built into its column.</summary>
public sealed class UnderwaterBuildingBrickFlower : UnderwaterBuildingBrick, IPointerClick
{
    const float SpinSeconds = 2.5f;
    const float ColumnBottom = -9;
    const float ColumnHeight = 10;

    public ParticleSystem spinPSystem = null!;
    public SoundClip[] spinClips = SeaSounds.Notes(5);

    /// <summary>How many flowers had grown when it did: that chooses its note.</summary>
    public int Number { get; set; }

    public bool IsSpinning { get; private set; }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.IsDragging) return;
        FlowerSpin();
        if (!IsAnchored) return;
        List<RayHit> column = [];
        Toybox.Physics.RayCastAll(new(Transform.Position with { Y = ColumnBottom }, Vector3.UnitY), column, ColumnHeight);
        foreach (var hit in column)
            if (hit.Object.Get<UnderwaterBuildingBrickFlower>() is { IsAnchored: true } flower) flower.FlowerSpin();
    }

    public void FlowerSpin()
    {
        if (IsSpinning) return;
        Creature.aSource.PlayOneShot(spinClips[Number % spinClips.Length]);
        Run(Spin());
    }

    // Three turns, faster at first and then slower.
    IEnumerator<Wait> Spin()
    {
        IsSpinning = true;
        spinPSystem.RateOverDistance = 5.5f;
        for (float time = 0, speed = 1; time < SpinSeconds; time += Time.Delta * Math.Clamp(speed, .15f, 2))
        {
            Transform.Angles = new(0, 1080 * time / SpinSeconds, 0);
            speed += Time.Delta * (time < SpinSeconds / 2 ? 2 : -2.45f);
            yield return Wait.Frame;
        }
        // Its pegs have to line up again.
        Transform.Rotation = Quaternion.Identity;
        spinPSystem.RateOverDistance = 1;
        IsSpinning = false;
    }
}
