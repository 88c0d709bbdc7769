namespace Mobbi.PrivateEvents;

/// <summary>Handler called when an item has been placed on a station.</summary>
public delegate void StationAndSceneObjectEvent(Station station, SceneObject item);
