using System.Numerics;

namespace Brinewake.Rival;

/// <summary>Plays a match with a finger: waits for its turn, chooses a tile, taps it.</summary>
public static class Gunner
{
    const string FireButton = "FIRE!";
    const string TakeSeatButton = "Player turn/Middle/Buttons/Continue";
    const string NextPageButton = "Results/Buttons/Next page";

    /// <summary>After the last page one of them is the bright button, and the menu still has its own above a rematch.</summary>
    static readonly string[] lastButtons = ["Results/Buttons/REMATCH", "Results/Buttons/Menu"];
    const double Patience = 5;

    /// <summary>The other player's machine may be busy, and his game slower than this one.</summary>
    const double LongestTurn = 600;

    /// <summary>After so long none follows.</summary>
    const double BetweenWindows = 1;

    static bool IsScreenShared => GameSetup.Instance.GameType == GameType.MultiPlayerHotSeated;

    /// <summary>Whose hand this is. Two people at one screen have it by turns.</summary>
    public static Player? Self => Player.MyPlayer ?? (IsScreenShared ? GameStateManager.Instance.CurrentPlayer : null);

    /// <summary>Whether a shot or a mark of the player at this screen counts now. His turn is over before the match says so.</summary>
    public static bool MayFire => GameStateManager.IsAvailable && GameStateManager.Instance is
    {
        CurrentGameState: GameState.Player1Turn or GameState.Player2Turn, GameStateMachine.IsGameOver: false,
        CurrentPlayer: { Opponent.Grid: var board } shooter,
    } && IsHere(shooter) && TakesShots(board);

    public static bool IsHere(Player player) => player.IsMe || IsScreenShared;

    /// <summary>Two people at one screen play by turns: the next one is asked to sit down.</summary>
    static bool IsSeatFree => Panel.CurrentPanel is PlayerTurnPanel && !Panel.TransitionPlaying;

    static bool HasEnded => !GameStateManager.IsAvailable || GameStateManager.Instance.CurrentGameState == GameState.GameOver;

    static bool HasReadAll => lastButtons.Any(IsShown);

    static bool IsShown(string path) =>
        Host.Current.Scenes.FindObject(part => part.Path.EndsWith(path, StringComparison.Ordinal)) is not null;

    /// <summary>He may lose the match over it, also while it is the other one's turn. Other windows go by themselves.</summary>
    static bool IsAsked => WindowManager.CurrentWindow is TextWindow { InterfaceLock: false };

    static bool TakesShots(Grid board) => board.Owner.Get<Aiming>() is { On: true };

    extension(HeadlessHost host)
    {
        /// <summary>Taps what may still be on its way in.</summary>
        public void TapWhenInReach(string path)
        {
            OutOfReachException? obstacle = null;
            if (!host.StepUntil(TryTap, Patience))
                throw obstacle!;

            bool TryTap()
            {
                try
                {
                    if (WindowManager.CurrentWindow is { InterfaceLock: true } window)
                        throw new OutOfReachException($"{window.GetType().Name} hears nothing while it comes or goes.");
                    host.Tap(path);
                    return true;
                }
                catch (OutOfReachException exception)
                {
                    obstacle = exception;
                    return false;
                }
            }
        }

        public void FireAt(Vector2 place)
        {
            if (!MayFire)
                throw new OutOfReachException("It is not your turn.");
            var tile = GameStateManager.Instance.CurrentPlayer!.Opponent!.Grid.GetTile(place)
                ?? throw new OutOfReachException("The board ends before that.");
            if (!tile.IsPlain())
                throw new OutOfReachException("Nothing is left to find there.");
            host.Shoot(tile);
        }

        /// <summary>Taps a tile as soon as its board takes shots and lies still, and waits until it is hit or marked.</summary>
        public void Shoot(Tile tile)
        {
            var before = tile.GridMarker.Alive();
            var (last, at) = (Vector2.Zero, Vector2.Zero);
            if (!host.StepUntil(LiesStill, Patience))
                throw new OutOfReachException($"The board takes no shots. {WindowManager.CurrentWindow?.GetType().Name ?? "No window"} shows.");
            host.TapAt(at);
            if (!host.StepUntil(() => tile.GridMarker.Alive() != before, Patience))
                throw new OutOfReachException($"No shot has fallen at {tile.GridPosition}. {Describe()}");

            string Describe()
            {
                var place = tile.Grid.ActiveGridCam!.WorldToScreen(tile.Pose.WorldPosition);
                return $"The finger came down at {at}, where {tile.Grid.TileUnder(at)?.GridPosition} lies now beneath {Canvas.ElementAt(at)?.Owner.Path}; "
                    + $"the tile lies at {place}.";
            }

            bool LiesStill()
            {
                if (WindowManager.WindowIsVisible || ReticleController.IsAnimationRunning
                    || !TakesShots(tile.Grid) || tile.Grid.ActiveGridCam.Alive() is not { } camera)
                    return false;
                var place = camera.WorldToScreen(tile.Pose.WorldPosition);
                (last, at) = (at, new Vector2(place.X, place.Y));
                return last == at;
            }
        }

        /// <summary>Turns the pages of the results up to the last one, from which the ways lead on, and looks at what the match has won.</summary>
        public void ReadResults()
        {
            while (host.StepUntil(static () => IsShown(NextPageButton) || HasReadAll, LongestTurn) && !HasReadAll)
            {
                host.CloseWindows();
                if (IsShown(NextPageButton))
                    host.TapWhenInReach(NextPageButton);
            }
            host.CloseWindows();
        }

        /// <summary>Wants another match with the same opponent, or accepts his wish.</summary>
        public void AskForRematch()
        {
            host.ReadResults();
            host.TapWhenInReach(IsShown(lastButtons[0]) ? lastButtons[0] : "Ways on/REMATCH");
        }

        void CloseWindows()
        {
            while (host.StepUntil(static () => WindowManager.CurrentWindow is { InterfaceLock: false }, BetweenWindows))
            {
                WindowManager.CurrentWindow!.OnButtonClose();
                host.Step(seconds: BetweenWindows);
            }
        }

        /// <summary>Reads the results and goes back to the menu. Whatever a window over them has made of the tap, they must have gone.</summary>
        public void LeaveResults()
        {
            host.ReadResults();
            host.TapWhenInReach(IsShown(lastButtons[1]) ? lastButtons[1] : "Ways on/Menu");
            if (!host.StepUntil(static () => !HasReadAll, Patience))
                throw new OutOfReachException("The results stay.");
        }

        /// <summary>Plays the match that runs to its end, or until a window wants an answer.</summary>
        public void PlayToEnd() => host.Play(static () => false);

        /// <summary>Where the last shot must fall, as soon as it may; none when the match ends before.</summary>
        public Vector2? PlayToLastShot()
        {
            host.Play(static () => Remaining().Count == 1);
            return HasEnded ? null : Remaining()[0].GridPosition;

            static List<Tile> Remaining() => GameStateManager.Instance.CurrentPlayer!.Opponent!.Grid.Tiles
                .Where(static tile => tile.GetOccupyingUnit() is not null && tile.GridMarker.Alive() is not GMHit).ToList();
        }

        void Play(Func<bool> isEnough)
        {
            if (!host.StepUntil(static () => GameStateManager.IsRunningGame, Patience))
                throw new OutOfReachException("No match runs.");
            while (true)
            {
                if (!host.StepUntil(static () => HasEnded || IsAsked || MayFire || IsSeatFree, LongestTurn))
                    throw new OutOfReachException($"The match does not go on from {GameStateManager.Instance.CurrentGameState}.");
                if (HasEnded)
                    return;
                if (IsAsked)
                    throw new OutOfReachException("A window waits for an answer.");
                if (IsSeatFree)
                    host.TapWhenInReach(TakeSeatButton);
                else if (isEnough())
                    return;
                else
                    host.Fire();
            }
        }

        /// <summary>In his turn: fires at all that he has marked, or marks or shoots at one more tile.</summary>
        /// <param name="target">None for the one that a good captain would choose.</param>
        public void Fire(Tile? target = null)
        {
            if (host.Scenes.FindObject(FireButton) is not null)
                host.TapWhenInReach(FireButton);
            else
                host.Shoot(target ?? Captain.Choose(GameStateManager.Instance.CurrentPlayer!));
        }
    }

    /// <summary>Chooses as the best captain of the computer, who sees no more than a player does.</summary>
    sealed class Captain : AIHard
    {
        public override bool IsEasyCheatingAIActive => false;

        public static Tile Choose(Player player)
        {
            var captain = new Captain();
            captain.Init(player);
            captain.Drop(static tile => tile.IsTarget());
            return captain.GetTargetTile() ?? throw new OutOfReachException("No tile is left to fire at.");
        }
    }
}
