namespace Mobbi.FoodFun;

/// <summary>Eats the pizza in seven bites. Each is a hole in the picture of all that is on the pizza, with a spray of crumbs.</summary>
public sealed class PizzaMask : Component
{
    /// <summary>Where the teeth go in, in turn.</summary>
    public static readonly Vector2[] Positions =
    [
        new(1.94f, -4.02f), new(-1.96f, 1.47f), new(2.32f, 1.08f), new(1.75f, -2.55f), new(-1.71f, .06f), new(-.28f, -1.17f),
        new(-2.23f, -2.47f),
    ];

    public ParticleSystem particles = null!;
    public ParticleSystem stars = null!;

    /// <summary>The holes, one for each position; the last takes all that is left.</summary>
    public SceneObject[] bites = [];

    public Transform pizza = null!;

    int posIdx;

    public bool IsEatingPizza => bites[0].IsActive;

    public void Celebrate() => stars.Play();

    public IEnumerator<Wait> Eat(float seconds)
    {
        SetMasking(MaskMode.Outside);
        foreach (var _ in bites)
        {
            PlayChomp();
            yield return Wait.Seconds(seconds / bites.Length);
        }
    }

    public void PlayChomp()
    {
        PizzaPuzzlesController.Instance.PlayAudio(PizzaPuzzlesController.AudioId.pizza_chomp);
        bites[posIdx].IsActive = true;
        particles.Transform.Position = bites[posIdx].Transform.Position;
        particles.Emit(16);
        pizza.PunchScale(new(-.025f), .25f, vibrato: 6);
        posIdx = (posIdx + 1) % bites.Length;
    }

    /// <summary>The pizza is whole again.</summary>
    public void ResetChomps()
    {
        posIdx = 0;
        foreach (var bite in bites) bite.IsActive = false;
        SetMasking(MaskMode.None);
    }

    // What can be cut throws no shadow, so nothing is until the eating begins.
    void SetMasking(MaskMode masking)
    {
        foreach (var renderer in pizza.GetAllBelow<ModelRenderer>(inactive: true)) renderer.MaskMode = masking;
    }
}
