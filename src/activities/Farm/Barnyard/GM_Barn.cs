namespace Mobbi.Farm;

/// <summary>Barn with four doors. There are pegs in the stalls behind the lower three.</summary>
public sealed class GM_Barn : Component
{
    public Flap doorMain = null!;
    public Flap doorStallR = null!;
    public Flap doorStallL = null!;
    public Flap doorLoft = null!;
    public BaseSnapPeg pegMainL = null!;
    public BaseSnapPeg pegMainR = null!;
    public BaseSnapPeg pegStallL = null!;
    public BaseSnapPeg pegStallR = null!;

    /// <summary>Raised when the player has opened or closed a barn door by tapping it.</summary>
    public event Action<Flap>? OnTapDoor;

    public Flap[] Doors => [doorMain, doorStallR, doorStallL, doorLoft];

    public bool IsOpenStall(BaseSnapPeg peg)
    {
        if (peg == pegMainL || peg == pegMainR) return doorMain.IsOpen;
        if (peg == pegStallL) return doorStallL.IsOpen;
        return peg == pegStallR && doorStallR.IsOpen;
    }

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
