namespace Velmor.UI;

/// <summary>How a unit came to be chosen for the load-and-unload panel.</summary>
public enum SelectMethod { Default, LoadingResource, LoadingWorker }
