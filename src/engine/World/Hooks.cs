namespace Toybox;

/// <summary>Flags for the update callbacks that a component overrides.</summary>
[Flags]
enum Hooks : byte { None = 0, PhysicsStep = 1, Update = 2, LateUpdate = 4 }
