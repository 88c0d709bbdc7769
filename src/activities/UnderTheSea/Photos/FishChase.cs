namespace Mobbi.UnderTheSea;

/// <summary>Makes a tropical fish chase the fish that the player is dragging, and dodge other fish on the way.</summary>
sealed class FishChase(TropicalFishCameo fish, Transform draggedFish)
{
    /// <summary>Time that the fish spends dodging another one that is too close, in seconds.</summary>
    const float DodgeSeconds = .5f;

    /// <summary>Speed of the fish per unit of distance to the fish that it chases or dodges, in units per second.</summary>
    const float SpeedPerDistance = 1.2f;

    const float MinDistance = .4f;
    const float MaxDistance = 1.7f;

    Transform? closeFish;
    float dodgeTimeLeft;

    Vector3 Position => fish.Transform.Position;

    /// <summary>Moves the fish for this frame, towards the dragged fish or away from one that is too close.</summary>
    public void Update()
    {
        dodgeTimeLeft -= Time.Delta;
        if (dodgeTimeLeft <= 0 || fish.IsAtFloorOrSurface) LookForCloseFish();
        if (closeFish is null) Swim(draggedFish.Position - Position, turnSeconds: .15f);
        else Swim(Position - closeFish.Position, turnSeconds: .5f);
    }

    void LookForCloseFish()
    {
        closeFish = fish.IsAtFloorOrSurface ? null : fish.FindCloseFish();
        dodgeTimeLeft = closeFish is null ? 0 : DodgeSeconds;
    }

    void Swim(Vector3 direction, float turnSeconds) =>
        fish.SteerAndMove(direction, SpeedPerDistance * Math.Clamp(direction.Length(), MinDistance, MaxDistance), turnSeconds);
}
