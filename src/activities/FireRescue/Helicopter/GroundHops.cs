using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Hops of the rescue helicopter on its landing pad. Each tap on the rotor makes it hop higher.</summary>
sealed class GroundHops(HelicopterController helicopter)
{
    const float MaxHeight = 2.5f;
    const float HopSeconds = 1.5f;

    readonly Transform body = helicopter.Transform;
    readonly KeyframeCurve heightCurve = helicopter.takeOffHopCurve;
    readonly float helicopterGroundHeight = helicopter.Transform.Position.Y;
    bool isFirstHop = true;

    /// <summary>Resets the hop sounds, so that the next hop sounds like the first.</summary>
    public void Reset() => isFirstHop = true;

    public IEnumerator<Wait> TakeOffHopCoroutine()
    {
        float height = HelicopterPropellor.Instance.TapMultiplier * MaxHeight;
        SetHeight(0);
        helicopter.PlayHopAnimation();
        yield return helicopter.Over(HopSeconds, t => SetHeight(heightCurve.Evaluate(t) * height), onComplete: () => SetHeight(0));
    }

    /// <summary>Plays the sound of a hop. Alternates between the sounds for small and large hops, starting with the small one.</summary>
    public void PlayHop()
    {
        Sound.RaiseEvent(isFirstHop ? AudioId.TakeoffSmallHop : AudioId.TakeoffLargerHop, body);
        isFirstHop = !isFirstHop;
    }

    void SetHeight(float height) => body.Position = body.Position with { Y = helicopterGroundHeight + height };
}
