namespace Mobbi.PrivateEvents;

/// <summary>Handler for an event of a scene object, such as its attachment to a peg.</summary>
public delegate void SceneObjectEvent(SceneObject item);
