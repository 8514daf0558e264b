namespace Quarvel.Corvane.Interface;

public abstract partial class Panel
{
    /// <summary>Lets this panel's place be taken by another one; during a transition, as soon as that has ended.</summary>
    public void OpenPanel(Panel panel)
    {
        selectedPanel = panel;
        if (transitionPlaying || currentPanel == panel)
            return;
        if (currentPanel is not { } leaving)
        {
            BackButton.Hide();
            return;
        }
        leaving.PopOut(() =>
        {
            panel.HandleBackButtonBehaviour(this);
            panel.PopIn();
        });
    }

    /// <summary>Goes back, if there is a way.</summary>
    public void ClosePanel()
    {
        if (previousPanel.Alive() is { } previous)
            OpenPanel(previous);
    }

    /// <summary>Decides what the back button does while this panel shows. The source is the panel that asked for it.</summary>
    protected virtual void HandleBackButtonBehaviour(Panel sourcePanel)
    {
        if (previousPanel.Alive() is { } previous)
            BackButton.Show(() => OpenPanel(previous));
        else
            BackButton.Hide();
    }

    /// <summary>Opens what was asked for during the transition.</summary>
    protected virtual void OnPanelTransitionFinished(Panel panel)
    {
        if (selectedPanel is { } selected && selected != panel)
            (currentPanel ?? panel).OpenPanel(selected);
        else
            selectedPanel = null;
    }
}
