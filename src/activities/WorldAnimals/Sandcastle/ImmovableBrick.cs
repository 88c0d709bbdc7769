namespace Mobbi.WorldAnimals;

/// <summary>Base brick of a sandcastle, which the player cannot move.</summary>
public sealed class ImmovableBrick : Brick
{
    /// <summary>Pegs of this base brick, followed by the pegs of all connected bricks.</summary>
    public List<Peg> AllPegs { get; } = [];

    public override bool IsDraggable => false;

    protected override void OnCreated()
    {
        BaseBrick = this;
        AllPegs.AddRange(pegs);
        SetUpRigidbody(isKinematic: true);
    }
}
