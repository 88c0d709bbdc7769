namespace Mobbi.Farm;

/// <summary>Peg in the mud puddle, for one animal at a time.</summary>
public sealed class MudSnapPeg : BaseSnapPeg
{
    public MudPuddle puddle = null!;

    /// <summary>Makes the mud puddle splash, as if the player had tapped it. Has no effect without an animal in the puddle.</summary>
    public void Signal()
    {
        if (AttachedItem is not null) puddle.OnPointerClick(null);
    }

    public void DunkAnimal() => (AttachedItem as BathTimeAnimal)?.HandleDunkInMud();

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        if (item is not BathTimeAnimal animal) return;
        puddle.Splash(animal.SplashStrength);
        animal.SetDirty();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        puddle.Splash(MudPuddle.SplashStrength.Weak);
    }
}
