using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Footstep sound of a shoe or an animal's foot, without the contribution of the ground.</summary>
/// <param name="Pitch">Frequency in hertz.</param>
/// <param name="Animals">Keywords for the animals with such feet, such as "cow".</param>
sealed record Foot(Material Material, double DecayFactor, double Pitch, params string[] Animals)
{
    const double HoofDecay = .5, SoftDecay = 1.1;

    static readonly Foot[] animalFeet =
    [
        new(Material.Wood, HoofDecay, Pitch: 300, "cow", "pony", "horse"),
        new(Material.Wood, HoofDecay, Pitch: 620, "lamb"),
        new(Material.Plastic, SoftDecay, Pitch: 620, "chicken", "duck", "rooster", "pig"),
    ];

    static readonly Foot shoe = new(Material.Plastic, SoftDecay, Pitch: 450);

    /// <summary>Returns the foot of the animal that a sound's name contains, or a shoe if it contains none.</summary>
    public static Foot Find(SoundRequest request) => Array.Find(animalFeet, foot => request.HasAny(foot.Animals)) ?? shoe;

    public Audio Step(double relativePitch) => Material.Hit(Pitch * relativePitch, hardness: .15, DecayFactor);
}
