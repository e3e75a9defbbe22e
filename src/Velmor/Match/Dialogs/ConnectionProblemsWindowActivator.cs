/*
 * Passes the static events of the connection and of the reconnect manager on to two windows.
 * Changes of state and failed reconnects only set flags, which OnFrame carries out, so several
 * events between two frames become one update. Disconnected and OutOfTime go straight to the
 * presenter, which itself waits for its next frame.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Shows what happens to the connection of an online match. While the player is signed in again, the lost connection is no news.</summary>
public sealed class ConnectionProblemsWindowActivator : Component
{
    public ReconnectPresenter reconnectPresenter = null!;
    public ConnectionProblemPresenter connectionProblemPresenter = null!;

    bool changeConnectionProblemPresenterState, changeReconnectPresenterState, showReconnectError;

    protected override void OnCreated()
    {
        ConnectionProblem.ConnectionProblemOccured += OnConnectionChanged;
        ConnectionProblem.Disconnected += OnDisconnected;
        ConnectionProblem.OutOfTime += OnOutOfTime;
        ReconnectManager.ShowReconnectPanel += OnReconnectChanged;
        ReconnectManager.HideReconnectPanel += OnReconnectChanged;
        ReconnectManager.ShowReconnectError += OnReconnectFailed;
    }

    /// <summary>
    /// The events are static and would go on calling a destroyed component, so each subscription
    /// from OnCreated needs its counterpart here.
    /// </summary>
    protected override void OnDestroyed()
    {
        ConnectionProblem.ConnectionProblemOccured -= OnConnectionChanged;
        ConnectionProblem.Disconnected -= OnDisconnected;
        ConnectionProblem.OutOfTime -= OnOutOfTime;
        ReconnectManager.ShowReconnectPanel -= OnReconnectChanged;
        ReconnectManager.HideReconnectPanel -= OnReconnectChanged;
        ReconnectManager.ShowReconnectError -= OnReconnectFailed;
    }

    void OnConnectionChanged() => changeConnectionProblemPresenterState = true;
    void OnReconnectChanged() => changeReconnectPresenterState = true;
    void OnReconnectFailed() => showReconnectError = true;
    void OnDisconnected() => connectionProblemPresenter.Disconnected();
    void OnOutOfTime() => connectionProblemPresenter.OnRunOutOfTime();

    protected override void OnFrame()
    {
        // The flag stays set while a reconnect is active. The window is updated afterwards, by the
        // state that holds then.
        if (changeConnectionProblemPresenterState && !ReconnectManager.IsActive)
        {
            changeConnectionProblemPresenterState = false;
            connectionProblemPresenter.ChangeActiveState();
        }
        // A change of state goes before an error. If both are noted, this frame changes the window
        // and the next one shows the error, provided no new change has come.
        if (changeReconnectPresenterState)
        {
            changeReconnectPresenterState = false;
            reconnectPresenter.ChangeActiveState();
        }
        else if (showReconnectError)
        {
            showReconnectError = false;
            reconnectPresenter.ShowError(ReconnectManager.Failure);
        }
    }
}
