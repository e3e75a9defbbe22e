/*
 * Checks the conditions of the objective cards one by one from two tables. For each number,
 * objectives holds a setup that just fails and the single change that fulfils it, and tooMuch
 * holds, where there is one, a change that spoils it again. The entries work on a Scene, a nearly
 * empty board with helpers that place pieces by setting positions and owners directly. The three
 * steps of an entry build on each other within the same scene, so their order matters.
 */
namespace Velmor.GameLogic.Tests.Cards;

public class ObjectiveCardTests
{
    /// <summary>For every objective what just does not meet it, and the one thing that was missing.</summary>
    static readonly Dictionary<int, (Action<Scene> Almost, Action<Scene> Missing)> objectives = new()
    {
        [1] = (s => s.Workers(s.Board.mountains[..2]), s => s.Workers(s.Board.mountains[2])),
        [2] = (s => s.Workers(s.Board.tunnels[..2]), s => s.Workers(s.Board.tunnels[2])),
        [3] = (s => s.Workers(s.Board.farms[..2]), s => s.Workers(s.Board.farms[2])),
        [4] = (s => s.Workers(s.Board.tundras[..2]), s => s.Workers(s.Board.tundras[2])),
        [5] = (s => { s.Workers(s.Board.factory); s.Player.Power = 4; }, s => s.Player.Power = 5),
        [6] = (s => { s.Player.wonBattle = true; s.Player.Power = 6; }, s => s.Player.Power = 7),
        [7] = (s => s.FactoryCard(), s => s.Mech(s.Field)),
        [8] = (s => { s.Player.Coins = 2; s.Player.Popularity = 7; s.Workers(s.Field, s.Field, s.Field); }, s => s.Workers(s.Field)),
        [9] = (s => { s.Workers(s.Field); s.Resources(s.Field, 1, 1, 1, 5); }, s => s.Resources(s.Field, 1, 1, 2, 5)),
        [10] = (s => s.Workers(s.Board.forest[..2]), s => s.Workers(s.Board.forest[2])),
        [11] = (s => s.Workers(s.Board.villages[..2]), s => s.Workers(s.Board.villages[2])),
        [12] = (s => s.Player.Coins = 19, s => s.Player.Coins = 20),
        [13] = (s => { s.Workers(s.Field, s.Field, s.Field, s.Field); s.Mech(s.Field); }, s => s.Structure(s.Field)),
        [14] = (s =>
        {
            // One of everything is there, including a recruit, so that only the upgrade is
            // missing.
            s.Workers(s.Field);
            s.Resources(s.Field, 1, 1, 1, 1);
            s.Mech(s.Field);
            s.Structure(s.Field);
            s.Player.matFaction.OneTimeBonuses[GainType.Coin] = true;
        }, s => s.Player.matPlayer.IncreaseUpgradeCounter()),
        [15] = (s => s.Workers(s.Field), s => s.Player.matFaction.OneTimeBonuses[GainType.Coin] = true),
        [16] = (s =>
        {
            // Here it is a piece too many that fails: the second worker has to leave the hex,
            // where one worker, the mech and the character remain.
            s.Workers(s.Field, s.Field);
            s.Mech(s.Field);
            s.Player.character.position = s.Field;
            s.Resources(s.Field, 5, 0, 0, 0);
        }, s => s.Player.matPlayer.workers[0].position = s.Board.farms[0]),
        [17] = (s => s.Workers(s.Board.factory.GetNeighboursAll()[0]), s => s.Workers(s.Board.factory.GetNeighboursAll()[1])),
        [18] = (s => { s.Player.Power = 0; s.Player.Popularity = 13; s.Workers([.. Enumerable.Repeat(s.Field, 4)]); }, s => s.Workers(s.Field)),
        [19] = (s => s.Workers(s.LakeShore[..4]), s => s.Workers(s.LakeShore[4])),
        [20] = (s => { s.Structures(s.Field, s.Field, s.Field); s.Player.Popularity = 6; }, s => s.Player.Popularity = 7),
        [21] = (s => { s.Workers(s.Field); s.Resources(s.Field, 8, 8, 8, 8); }, s => s.Resources(s.Field, 8, 8, 9, 8)),
        [22] = (_ => { }, s => s.FactoryCard()),
        [23] = (s =>
        {
            // Fills up to eight cards whatever the hand held at the start.
            while (s.Player.combatCards.Count < 8)
                s.Player.AddCombatCard(new CombatCard(2));
        }, s => s.Player.GainStar(StarType.Combat)),
        [24] = (s => s.Workers([.. Enumerable.Repeat(s.Board.factory.GetNeighboursAll()[3], 4)]), s => s.Workers(s.Board.factory.GetNeighboursAll()[3])),
        [25] = (s => { s.Player.Popularity = 3; s.Player.Power = 13; s.Mech(s.Field); }, s => s.Mech(s.Field)),
        [26] = (s => s.Workers(s.Board.mountains[0], s.Board.forest[0], s.Board.farms[0], s.Board.tundras[0], s.Board.lakes[0]),
            s => s.Workers(s.Board.villages[0])),
        [27] = (s => s.Structures(s.Field, s.Field, s.Player.GetCapital()!.GetNeighboursAll()[0]),
            s => s.Player.matPlayer.buildings[2].position = s.Field),
        [28] = (s => s.Workers(s.Board.hexMap[1, 3]), s => s.Workers(s.Board.hexMap[0, 4])),
    };

    /// <summary>What a player must not have for an objective, or not so much of.</summary>
    static readonly Dictionary<int, Action<Scene>> tooMuch = new()
    {
        [5] = s => s.Match.players[1].Power = 6,
        [7] = s => s.Workers(s.Field, s.Field, s.Field, s.Field),
        [8] = s => s.Player.Coins = 3,
        [15] = s => s.Workers(s.Field),
        [16] = s => s.Mech(s.Field),
        [17] = s => s.FactoryCard(),
        [18] = s => s.Player.Power = 1,
        [20] = s => s.Mech(s.Field),
        [22] = s => s.Player.matPlayer.IncreaseUpgradeCounter(),
        [25] = s => s.Player.Popularity = 4,
    };

    /// <summary>
    /// Must match the keys of objectives, or a number fails for want of an entry and a new entry
    /// goes untested.
    /// </summary>
    public static TheoryData<int> Numbers => [.. Enumerable.Range(1, 28)];

    [Theory]
    [MemberData(nameof(Numbers))]
    public void AnObjectiveIsMetByItsConditionAlone(int number)
    {
        // A fresh scene for each number, as the steps change the board for good.
        var scene = new Scene();
        var card = new ObjectiveCard(scene.Match, number);
        card.SetPlayer(scene.Player);
        // Number 12, for example, has 19 coins here and is not met; the next step sets 20 and it
        // is.
        objectives[number].Almost(scene);
        Assert.False(card.CheckCondition());
        objectives[number].Missing(scene);
        Assert.True(card.CheckCondition());

        // A disabled card is not met even though its condition holds; it is opened again so that
        // the last check depends on the board alone.
        card.status = ObjectiveCard.ObjectiveStatus.Disabled;
        Assert.False(card.CheckCondition());
        card.status = ObjectiveCard.ObjectiveStatus.Open;
        // Without an entry, more is null and the condition must still hold. With one it must fail:
        // for number 5 the opponent's power rises to 6, above the player's 5.
        if (tooMuch.TryGetValue(number, out var more))
            more(scene);
        Assert.Equal(more == null, card.CheckCondition());
    }

    /// <summary>
    /// The 20 coins would do, but while the character stands at the factory and the player has no
    /// factory card, the objective has to wait.
    /// </summary>
    [Fact]
    public void TheChoiceOfAFactoryCardComesBeforeAnyObjective()
    {
        var scene = new Scene();
        var card = new ObjectiveCard(scene.Match, 12);
        card.SetPlayer(scene.Player);
        scene.Player.Coins = 20;
        scene.Player.character.position = scene.Board.factory;
        Assert.False(card.CheckCondition());
        scene.FactoryCard();
        Assert.True(card.CheckCondition());
    }

    [Fact]
    public void OnlyACardInAHandWritesItsStatus()
    {
        var scene = new Scene();
        var card = new ObjectiveCard(scene.Match, 12, ObjectiveCard.ObjectiveStatus.Completed);
        // Without a player only the number is written, though the status is Completed; with one,
        // the status follows as 1.
        Assert.Equal("<Item>12 </Item>", XmlText.Write(card));
        card.SetPlayer(scene.Player);
        Assert.Equal("<Item>12 1 </Item>", XmlText.Write(card));
    }

    /// <summary>A player whose only piece on the board is the character in its capital, against one with power 5.</summary>
    sealed class Scene
    {
        public GameManager Match { get; } = Matches.Local(Faction.Vuveve, Faction.Varuza);
        /// <summary>
        /// Relies on the turn never passing on, as otherwise the helpers would serve another
        /// player.
        /// </summary>
        public Player Player => Match.PlayerCurrent!;
        public GameBoard Board => Match.gameBoard;

        /// <summary>A hex that is next to nothing special.</summary>
        public GameHex Field => Board.hexMap[6, 6];

        /// <summary>
        /// The land around the first lake with at least five such neighbours. It is worked out anew
        /// at each use but comes out the same, so the indexes 0 to 4 in entry 19 are five different
        /// hexes.
        /// </summary>
        public List<GameHex> LakeShore => Board.lakes.Select(lake => lake.GetNeighboursAll())
            .Select(shore => shore.FindAll(hex => hex.hexType is not (HexType.lake or HexType.capital)))
            .First(shore => shore.Count >= 5);

        /// <summary>
        /// Removes the starting workers, which would otherwise count towards many conditions.
        /// </summary>
        public Scene() => Player.matPlayer.workers.Clear();

        /// <summary>
        /// Adds to the workers already there, one for each hex named; naming a hex several times
        /// puts several on it. The owner is set by hand, because assigning the position here is not
        /// relied on to do so.
        /// </summary>
        public void Workers(params IEnumerable<GameHex> hexes)
        {
            foreach (var hex in hexes)
            {
                Player.matPlayer.workers.Add(new Worker(Match, Player, 1, 0) { position = hex });
                hex.Owner = Player;
            }
        }

        public void Mech(GameHex hex)
        {
            Player.matFaction.mechs.Add(new Mech(Match, Player, 1) { position = hex });
            hex.Owner = Player;
        }

        /// <summary>
        /// Unlike the helpers for workers and mechs, this leaves the owner of the hex as it is.
        /// </summary>
        public void Structure(GameHex hex) => Player.matPlayer.buildings.Add(new Building(Match) { position = hex, player = Player });

        public void Structures(params GameHex[] hexes) => Array.ForEach(hexes, Structure);

        public void FactoryCard() => Player.matPlayer.AddFactoryCard(new FactoryCard(1, Match));

        /// <summary>
        /// Replaces the amounts instead of adding to them: the second call in entry 9 raises the
        /// food from 1 to 2, and the total from 8 to 9.
        /// </summary>
        public void Resources(GameHex hex, int oil, int metal, int food, int wood)
        {
            hex.resources[ResourceType.oil] = oil;
            hex.resources[ResourceType.metal] = metal;
            hex.resources[ResourceType.food] = food;
            hex.resources[ResourceType.wood] = wood;
        }
    }
}
