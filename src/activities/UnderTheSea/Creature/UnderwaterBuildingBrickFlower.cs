namespace Mobbi.UnderTheSea;

/// <summary>Flower brick that spins when tapped. If it is part of the creature, all other flowers in the same column spin too.</summary>
public sealed class UnderwaterBuildingBrickFlower : UnderwaterBuildingBrick, IPointerClick
{
    const float SpinSeconds = 2.5f;
    const float ColumnBottom = -9;
    const float ColumnHeight = 10;

    public ParticleSystem spinPSystem = null!;
    public SoundClip[] spinClips = SeaSounds.GetNotes(5);

    /// <summary>Number of the flower in order of growth, starting at 1. Determines the note that it plays.</summary>
    public int Number { get; set; }

    public bool IsSpinning { get; private set; }

    public void OnPointerClick(PointerEvent pointer)
    {
        FlowerSpin();
        if (IsAnchored) SpinColumn();
    }

    public void FlowerSpin()
    {
        if (IsSpinning) return;
        Game.aSource.PlayOneShot(spinClips[Number % spinClips.Length]);
        RunCoroutine(Spin());
    }

    void SpinColumn()
    {
        var bottom = Transform.Position with { Y = ColumnBottom };
        List<RayHit> hits = [];
        Toybox.Physics.RayCastAll(new(bottom, Vector3.UnitY), hits, ColumnHeight);
        foreach (var hit in hits)
        {
            if (hit.Object.Get<UnderwaterBuildingBrickFlower>() is { IsAnchored: true } flower) flower.FlowerSpin();
        }
    }

    /// <summary>Spins the flower three times, speeding up and then slowing down.</summary>
    IEnumerator<Wait> Spin()
    {
        const float SpinDegrees = 3 * 360;
        const float Acceleration = 2;
        const float Deceleration = 2.45f;
        // Time in the animation, which passes faster or slower than the game time.
        float animationTime = 0;
        float playbackSpeed = 1;
        IsSpinning = true;
        spinPSystem.RateOverDistance = 5.5f;
        while (animationTime < SpinSeconds)
        {
            Transform.EulerAngles = new(0, SpinDegrees * animationTime / SpinSeconds, 0);
            bool isFirstHalf = animationTime < SpinSeconds / 2;
            playbackSpeed += Time.Delta * (isFirstHalf ? Acceleration : -Deceleration);
            yield return Wait.NextFrame;
            animationTime += Time.Delta * Math.Clamp(playbackSpeed, .15f, 2);
        }
        // Align the pegs with other bricks again.
        Transform.Rotation = Quaternion.Identity;
        spinPSystem.RateOverDistance = 1;
        IsSpinning = false;
    }
}
