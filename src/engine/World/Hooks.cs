namespace Toybox;

/// <summary>Hooks of a component that are called repeatedly, as flags.</summary>
[Flags]
enum Hooks : byte { None = 0, PhysicsStep = 1, Update = 2, LateUpdate = 4 }
