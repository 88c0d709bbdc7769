namespace Mobbi.SummerAdventure;

/// <summary>Shoal of fish that fades in and out at random intervals.</summary>
sealed class FishShoal : Component
{
    const float FadeTime = 5;

    public ModelRenderer fishShoalMesh = null!;

    Coroutine? fading;

    public void StartFading() => Restart(ref fading, FadeInAndOut());

    protected override void OnCreated() => fishShoalMesh.Opacity = 0;

    IEnumerator<Wait> FadeInAndOut()
    {
        while (CongaVineSceneController.Instance.IsActiveScene)
        {
            fishShoalMesh.Opacity = 0;
            yield return Wait.Seconds(GameRandom.Range(6, 12f));
            float maxOpacity = GameRandom.Range(.375f, .5f);
            yield return Over(FadeTime, progress => fishShoalMesh.Opacity = MathF.Sin(MathF.PI * progress) * maxOpacity);
        }
        fishShoalMesh.Opacity = 0;
    }
}
