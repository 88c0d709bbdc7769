using static Mobbi.TrainSetGo.PropTowerController;

namespace Mobbi.TrainSetGo;

/// <summary>Animations of the luggage tower on the platform. Its pieces sway, and hop as a prompt for an idle player.</summary>
sealed class LuggageSway(PropTowerController tower)
{
    // Maximum angles in degrees and frequencies in cycles per second with which the luggage tower sways back and forth (nods) and from side
    // to side (leans).
    const float NodAngle = 20;
    const float NodFrequency = .26f;
    const float LeanAngle = 18;
    const float LeanFrequency = .14f;

    const float HopSeconds = .4f;

    // Delay between the hops of two neighbouring pieces of luggage, in seconds.
    const float HopDelay = .05f;

    // Hop height of the lowest piece of luggage, in units.
    const float LowestPieceHopHeight = .05f;

    // Minimum hop height of the other pieces of luggage, in units.
    const float MinHopHeight = .18f;

    // Additional hop height of a piece of luggage high up in the tower, in units.
    const float HopHeightRange = .72f;

    // Maximum strength of the sway, as a fraction of the maximum angles.
    const float MaxSway = .85f;

    // Reduction of the sway for a piece of luggage high up in the tower, as a fraction of the maximum angles.
    const float SwayRange = .75f;

    /// <summary>Whether the pieces are hopping as a prompt for the player.</summary>
    public bool IsHopping { get; private set; }

    IReadOnlyList<WobblingTowerProp> Pieces => tower.Pieces;

    /// <summary>Makes the pieces hop one after another, from bottom to top.</summary>
    public void HopOneByOne()
    {
        foreach (var (i, piece) in Pieces.Index()) piece.RunCoroutine(TimeoutPropCoroutine(piece, i * HopDelay));
    }

    IEnumerator<Wait> TimeoutPropCoroutine(WobblingTowerProp piece, float delay)
    {
        float height = IsLowest(piece) ? LowestPieceHopHeight : MinHopHeight + HopHeightRange * GetHeightFraction(piece);
        var restPosition = piece.Transform.LocalPosition;
        IsHopping = true;
        try
        {
            yield return Wait.Seconds(delay);
            yield return tower.Over(HopSeconds,
                progress => piece.Transform.LocalPosition = restPosition.Add(y: Utils.Sine(progress, frequency: 1, height)),
                asLongAs: () => Pieces.Contains(piece));
            if (Pieces.Contains(piece)) piece.Transform.LocalPosition = restPosition;
        }
        finally { IsHopping = false; }
    }

    bool IsLowest(WobblingTowerProp piece) => piece == Pieces[0];

    // Returns the height of a piece of luggage above the ground, as a fraction of the height of the lowest piece in the tower, up to 1. The
    // lowest piece can be at height 0.
    float GetHeightFraction(WobblingTowerProp piece)
    {
        const float MinHeight = .01f;
        float lowestHeight = MathF.Max(Pieces[0].Transform.Position.Y, MinHeight);
        return Math.Clamp(piece.Transform.Position.Y / lowestHeight, 0, 1);
    }

    /// <summary>Coroutine that makes a piece of luggage sway for as long as it is part of the tower.</summary>
    public IEnumerator<Wait> WobblePropCoroutine(WobblingTowerProp piece)
    {
        float strength = IsLowest(piece) ? 0 : MaxSway - SwayRange * GetHeightFraction(piece);
        float yaw = piece.Transform.Parent is null ? GroundYaw : TowerYaw;
        for (float time = 0; Pieces.Contains(piece); time += Time.Delta)
        {
            float pitch = tower.wobbleCurve.Evaluate(time * NodFrequency % 1) * NodAngle * strength;
            float roll = tower.wobbleCurve.Evaluate(time * LeanFrequency % 1) * LeanAngle * strength;
            piece.Transform.LocalEulerAngles = new(pitch, yaw, roll);
            yield return Wait.NextFrame;
        }
    }
}
