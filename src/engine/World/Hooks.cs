namespace Toybox;

/// <summary>The hooks that are called in every frame.</summary>
[Flags]
enum Hooks : byte { None = 0, PhysicsStep = 1, Update = 2, LateUpdate = 4 }
