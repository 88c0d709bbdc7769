namespace Mobbi.SpaceExplorers;

public enum TrickType { BarrelRoll, Bounce, MoveFromCamera, RainbowBoost }
