namespace Mobbi.TrainSetGo;

/// <summary>For places of the play set that are sub-scenes of their own. The stations of the line are not.</summary>
public abstract class AbstractSceneController<T> : Mobbi.AbstractSceneController<T> where T : AbstractSceneController<T>;
