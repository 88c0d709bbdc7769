namespace Mobbi.SpaceExplorers;

public enum FlagColors { Yellow, Coral, Lilac, Lagoon, Pistachio }
