namespace Quillmark.Configuration.Remote;

public static class RemoteConfigFactory
{
    static S3RemoteConfig? instance;

    /// <summary>
    /// Creates and starts the remote configuration client. Later calls return the same client and ignore the environment.
    /// </summary>
    public static IRemoteConfig Create(string env)
    {
        if (instance.IsAlive()) return instance;
        // The environment is part of the server address, so it is set before the client is created.
        instance = new SceneObject("(Service) S3RemoteConfig").Add<S3RemoteConfig>(client => client.Environment = env);
        return instance;
    }
}
