using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>
/// The disc. A tap sends it into the hands of the nearest owner, and a tap on him throws it out of the picture; his pet brings it back.
/// </summary>
sealed class COIN_FrisbeeBaseProp : BaseProp
{
    const float SpinEachFrame = 20;

    Coroutine? flight;
    Coroutine? cooldown;

    /// <summary>It is being thrown or fetched. No doctor calls meanwhile.</summary>
    public bool IsFrisbeeThrown { get; set; }

    public bool IsInAir { get; private set; }

    static COIN_SceneController Yard => COIN_SceneController.Yard;

    /// <summary>Out of the thrower's hand and of the picture.</summary>
    public void Fly(COIN_Tottle thrower) => Restart(ref flight, FlyAndComeBack(thrower));

    /// <summary>The thrower has let go, or was kept from it.</summary>
    public void HandleThrowOver()
    {
        if (flight is not { IsRunning: true }) IsFrisbeeThrown = false;
    }

    protected override void HandleTap()
    {
        if (AttachPoint is COIN_FrisbeeHoldPoint hand)
        {
            hand.tottle.HandleTapOnDisc();
            return;
        }
        var kid = Yard.OwnersWithFreeHands().MinBy(kid => Vector3.DistanceSquared(kid.Transform.Position, Transform.Position));
        if (kid is not null) Restart(ref flight, HopTo(kid));
        else if (cooldown is not { IsRunning: true })
        {
            cooldown = After(2, static () => { });
            Transform.PunchRotation(new(0, 0, 12), 1, vibrato: 10);
            PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
        }
    }

    IEnumerator<Wait> HopTo(COIN_Tottle kid)
    {
        try
        {
            IsTouchable = false;
            PlaySoundOnTransform(SFX.rem_mobbi_item_transition, Transform);
            var from = Transform.Position;
            yield return Over(.5f,
                progress => Transform.Position = Curves.Throw(from, kid.frisbeeHoldPoint.Transform.Position, 1, progress));
            AttachToPoint(kid.frisbeeHoldPoint);
        }
        finally
        {
            IsTouchable = true;
            if (!IsAttached) ReturnToOriginalPosition();
        }
    }

    IEnumerator<Wait> FlyAndComeBack(COIN_Tottle thrower)
    {
        try
        {
            IsTouchable = false;
            Detach();
            PlaySoundOnTransform(SFX.avet_frisbee_throw, Transform);
            var from = Transform.Position;
            var to = Camera.For(this).RightEdge(Yard.FrisbeeLandingPoint.Position, beyond: 3);
            float seconds = Vector3.Distance(from, to) / 10;
            float angle = 0;
            IsInAir = true;
            yield return Over(seconds, progress =>
            {
                Transform.Position = Curves.Throw(from, to, seconds + 1, progress);
                Transform.Angles = new(0, angle += SpinEachFrame, 0);
            });
            IsInAir = false;
            yield return Wait.Seconds(.5f);
            if (Yard.PetOf(thrower)?.Fetch(this, thrower) is not { } task) yield break;
            yield return Wait.Until(() => !task.IsRunning);
            if (!IsAttached) yield break;
            // Laid down before the thrower, where nothing stands in front of it.
            Detach();
            var position = Transform.Position;
            var rotation = Transform.Rotation;
            var floor = new Vector3(position.X, .1f, draggingPlane.Z - .8f);
            yield return Over(.5f,
                progress => Transform.SetPose(Blend.Lerp(position, floor, progress),
                Quaternion.Slerp(rotation, Quaternion.Identity, progress)));
            DragTarget = floor;
        }
        finally
        {
            IsInAir = false;
            IsFrisbeeThrown = false;
            IsTouchable = true;
            if (!IsAttached && !Camera.For(this).IsInView(Transform.Position, 1)) ReturnToOriginalPosition();
        }
    }
}
