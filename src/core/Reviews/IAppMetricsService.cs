namespace Quillmark.InAppReview;

/// <summary>Marker interface for the usage metrics service.</summary>
public interface IAppMetricsService;
