using System.Numerics;

namespace Quarvel.Corvane.Interface;

public static class BoardAiming
{
    extension(Grid grid)
    {
        /// <summary>Whether touches aim at this board and fire where they are lifted.</summary>
        public void SetShootingActive(bool active)
        {
            if (grid.Owner.Get<Aiming>() is { } aiming)
                aiming.On = active;
            else if (active)
                grid.Owner.Add(new Aiming { Board = grid });
        }

        /// <summary>The tile at a place of the screen, if this board lies there.</summary>
        public Tile? TileUnder(Vector2 screenPosition) =>
            !grid.IsMoving && grid.PlaceUnder(screenPosition) is { } at && grid.IsPositionWithinGrid(at) ? grid.NearestTile(at) : null;

        /// <summary>
        /// Lets the reticle travel to a tile from the farthest corner. Without a reticle the shot does not wait for it.
        /// </summary>
        public void AnimateReticuleMoveTo(Tile tile, Action callback, float delay = 0)
        {
            if (ReticleController.Existing is not { } reticle)
            {
                callback();
                return;
            }
            var (half, last) = (grid.GridSize * 0.5f, grid.GridSize - 1);
            var corner = grid.GetTile(new Vector2(tile.GridPosition.X < half ? last : 0, tile.GridPosition.Y < half ? last : 0))!;
            if (delay > 0)
                grid.After(delay, Move);
            else
                Move();

            void Move() => reticle.Move(corner.Pose.Position, tile.Pose.Position, callback);
        }
    }
}
