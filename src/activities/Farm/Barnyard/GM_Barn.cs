namespace Mobbi.Farm;

/// <summary>The barn, with its four doors and the pegs in the stalls behind the lower three.</summary>
public sealed class GM_Barn : Component
{
    public Flap doorMain = null!, doorStallR = null!, doorStallL = null!, doorLoft = null!;
    public BaseSnapPeg pegMainL = null!, pegMainR = null!, pegStallL = null!, pegStallR = null!;

    /// <summary>Raised after a tap has opened or shut a door.</summary>
    public event Action<Flap>? OnTapDoor;

    public Flap[] Doors => [doorMain, doorStallR, doorStallL, doorLoft];

    public bool IsOpenStall(BaseSnapPeg peg) =>
        (peg == pegMainL || peg == pegMainR) && doorMain.IsOpen
        || peg == pegStallL && doorStallL.IsOpen
        || peg == pegStallR && doorStallR.IsOpen;

    public void TapDoor(Flap door)
    {
        door.Toggle();
        OnTapDoor?.Invoke(door);
    }

    public void Startle()
    {
        foreach (var door in Doors) door.Startle();
    }
}
