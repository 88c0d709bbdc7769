namespace Mobbi.UnderTheSea;

/// <summary>Fountain of water that the adult whale spouts at the surface.</summary>
sealed class WhaleSpout(AdultWhaleCameo whale)
{
    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    /// <summary>Makes the whale break through the surface, with a wave whose height depends on the depth from which it came.</summary>
    public void Play(Vector3 position, float depth)
    {
        Sea.water.Splash(position, new(0, depth * 1.5f));
        Sea.ZoomFocus(position.Add(y: 2.5f), distance: 22, duration: 2);
        whale.animator.SetTrigger("SquirtWater");
        whale.PlaySoundAfter(.25f, whale.waterSquirt);
        whale.PlaySoundAfter(.15f, whale.whaleCall);
        whale.RunCoroutine(PlaySpout());
    }

    /// <summary>Makes a fountain grow out of the whale's blowhole and shrink again.</summary>
    IEnumerator<Wait> PlaySpout()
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
