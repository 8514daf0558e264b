namespace Quarvel.Corvane.Interface;

public abstract partial class Panel
{
    /// <summary>Lets this panel's place be taken by another one; during a transition, as soon as that has ended.</summary>
    public void OpenPanel(Panel panel)
    {
        SelectedPanel = panel;
        if (TransitionPlaying || CurrentPanel == panel)
            return;
        if (CurrentPanel is not { } leaving)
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
        if (PreviousPanel.Alive() is { } previous)
            OpenPanel(previous);
    }

    /// <summary>Decides what the back button does while this panel shows. The source is the panel that asked for it.</summary>
    protected virtual void HandleBackButtonBehaviour(Panel sourcePanel)
    {
        if (PreviousPanel.Alive() is { } previous)
            BackButton.Show(() => OpenPanel(previous));
        else
            BackButton.Hide();
    }

    /// <summary>Opens what was asked for during the transition.</summary>
    protected virtual void OnPanelTransitionFinished(Panel panel)
    {
        if (SelectedPanel is { } selected && selected != panel)
            (CurrentPanel ?? panel).OpenPanel(selected);
        else
            SelectedPanel = null;
    }
}
