namespace Mobbi.PrivateEvents;

/// <summary>A thing has been put on a station.</summary>
public delegate void StationAndSceneObjectEvent(Station station, SceneObject item);
