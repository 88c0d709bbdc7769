namespace Mobbi.WorldAnimals;

/// <summary>Base of a sandcastle, which the player cannot move.</summary>
public sealed class ImmovableBrick : Brick
{
    /// <summary>Pegs of the base, followed by those of all connected bricks.</summary>
    public List<Peg> AllPegs { get; } = [];

    public override bool IsDraggable => false;

    protected override void OnCreated()
    {
        BaseBrick = this;
        AllPegs.AddRange(pegs);
        SetUpRigidbody(isKinematic: true);
    }
}
