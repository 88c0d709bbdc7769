namespace Mobbi.SummerAdventure;

/// <summary>Fish that come out of the depth, and fade again.</summary>
sealed class FishShoal : Component
{
    const float Fade = 5;

    public ModelRenderer fishShoalMesh = null!;

    Coroutine? fading;

    public void StartFading() => Restart(ref fading, FadeInAndOut());

    protected override void OnCreated() => fishShoalMesh.Opacity = 0;

    IEnumerator<Wait> FadeInAndOut()
    {
        while (CongaVineSceneController.Instance.IsActiveScene)
        {
            fishShoalMesh.Opacity = 0;
            yield return Wait.Seconds(Chance.Range(6, 12f));
            float max = Chance.Range(.375f, .5f);
            yield return Over(Fade, progress => fishShoalMesh.Opacity = MathF.Sin(MathF.PI * progress) * max);
        }
        fishShoalMesh.Opacity = 0;
    }
}
