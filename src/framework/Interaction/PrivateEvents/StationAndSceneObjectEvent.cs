namespace Mobbi.PrivateEvents;

/// <summary>Handles an item that has been put on a station.</summary>
public delegate void StationAndSceneObjectEvent(Station station, SceneObject item);
