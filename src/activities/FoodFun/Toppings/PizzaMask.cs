namespace Mobbi.FoodFun;

/// <summary>Makes the pizza disappear in seven bites. Each bite masks out part of the pizza and its toppings, and emits crumbs.</summary>
public sealed class PizzaMask : Component
{
    /// <summary>Position and radius of each bite, in order of appearance.</summary>
    public static readonly (Vector2 Position, float Radius)[] BiteShapes =
    [
        (new(1.94f, -4.02f), 3.4f),
        (new(-1.96f, 1.47f), 3.9f),
        (new(2.32f, 1.08f), 4.2f),
        (new(1.75f, -2.55f), 3.8f),
        (new(-1.71f, .06f), 3.8f),
        (new(-.28f, -1.17f), 3.6f),
        (new(-2.23f, -2.47f), 12),
    ];

    public ParticleSystem particles = null!;
    public ParticleSystem stars = null!;

    /// <summary>Mask object for each bite. The last one covers the rest of the pizza.</summary>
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

    // Sets the mask mode of the pizza and its toppings. Masking is only enabled while the pizza is eaten, because models that can be masked
    // cast no shadows.
    void SetMasking(MaskMode masking)
    {
        foreach (var renderer in pizza.GetAllInChildren<ModelRenderer>(includeInactive: true)) renderer.MaskMode = masking;
    }

    public void PlayChomp()
    {
        PizzaPuzzlesController.Instance.PlayAudio(PizzaPuzzlesController.AudioId.pizza_chomp);
        bites[posIdx].IsActive = true;
        particles.Transform.Position = bites[posIdx].Transform.Position;
        particles.Emit(16);
        pizza.PunchScale(new(-.025f), seconds: .25f, vibrato: 6);
        posIdx = (posIdx + 1) % bites.Length;
    }

    /// <summary>Disables all bite masks, which makes the pizza whole again.</summary>
    public void ResetChomps()
    {
        posIdx = 0;
        foreach (var bite in bites) bite.IsActive = false;
        SetMasking(MaskMode.None);
    }
}
