namespace Mobbi.PrivateEvents;

/// <summary>Wired in scenes, as all of these are: a thing that was put somewhere.</summary>
public delegate void SceneObjectEvent(SceneObject thing);
