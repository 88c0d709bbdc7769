namespace Mobbi.UnderTheSea;

/// <summary>Spout sequence of the adult whale. The whale rises to the surface, spouts a fountain of water and dives again.</summary>
sealed class WhaleSpout(AdultWhaleCameo whale)
{
    const float RiseSeconds = 1.4f;
    const float SpoutSeconds = 1.4f;
    const float DiveSeconds = 2;

    /// <summary>Depth of the whale's centre below the surface while it spouts, in units.</summary>
    const float SpoutingDepth = .5f;

    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    public IEnumerator<Wait> Play()
    {
        var start = whale.Transform.Position;
        var top = start with { Y = whale.surfaceLevel - SpoutingDepth };
        whale.animator.SetBool("Squirting", true);
        whale.animator.SetTrigger("Surface");
        yield return Swim(start, top, RiseSeconds);
        BreakThroughSurface(top, depth: MathF.Abs(start.Y - whale.surfaceLevel));
        whale.RunCoroutine(PlayFountain());
        yield return Wait.Seconds(SpoutSeconds);
        whale.SetAnimationSpeed(1);
        yield return Swim(top, start, DiveSeconds);
        whale.SetAnimationSpeed(.5f);
        whale.animator.SetBool("Squirting", false);
        whale.animator.SetTrigger("Happy");
    }

    Wait Swim(Vector3 start, Vector3 target, float seconds) =>
        whale.Over(seconds, progress => whale.Transform.Position = Vector3.Lerp(start, target, progress));

    /// <summary>Plays the effects for the whale breaking through the surface.</summary>
    /// <param name="depth">Depth that the whale has risen from, in units. The greater the depth, the higher the wave.</param>
    void BreakThroughSurface(Vector3 position, float depth)
    {
        Sea.water.Splash(position, new(0, depth * 1.5f));
        Sea.ZoomFocus(position.Add(y: 2.5f), distance: 22, duration: 2);
        whale.animator.SetTrigger("SquirtWater");
        whale.PlaySoundAfter(.25f, whale.waterSquirt);
        whale.PlaySoundAfter(.15f, whale.whaleCall);
    }

    /// <summary>Makes a fountain shoot up from the whale's blowhole and die down again.</summary>
    IEnumerator<Wait> PlayFountain()
    {
        const float FountainScale = 1.45f;
        var fountain = whale.squirtingWater;
        yield return Wait.Seconds(.4f);
        Sea.SplashAt(whale.Transform.Position.Add(y: .3f));
        whale.CloseEyesFor(1.3f);
        fountain.Object.IsActive = true;
        yield return whale.Over(.6f, progress => fountain.LocalScale = new(FountainScale * whale.waterScaleAnimation.Evaluate(progress)));
        yield return Wait.Seconds(.5f);
        yield return whale.Over(.4f, progress => fountain.LocalScale = new(float.Lerp(FountainScale, .01f, progress)));
        fountain.Object.IsActive = false;
    }
}
