namespace Mobbi.PrivateEvents;

/// <summary>Handler for events that concern a scene object, such as its attachment to a peg.</summary>
public delegate void SceneObjectEvent(SceneObject item);
