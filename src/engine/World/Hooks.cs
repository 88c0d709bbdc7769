namespace Toybox;

/// <summary>Update callbacks that a component implements, as flags.</summary>
[Flags]
enum Hooks : byte { None = 0, PhysicsStep = 1, Update = 2, LateUpdate = 4 }
