namespace Zorvanta.Game.Ui;

// Written from assets/texts.tsv by the test AccessorsFollowTheTable.
public static partial class TransGame
{
    public static class Buttons
    {
        public static string CANCEL => Trans.GameGet("Buttons/CANCEL");
        public static string CONTINUE => Trans.GameGet("Buttons/CONTINUE");
        public static string Next => Trans.GameGet("Buttons/Next");
        public static string NEXT => Trans.GameGet("Buttons/NEXT");
        public static string OTHER_OPPONENTS => Trans.GameGet("Buttons/OTHER_OPPONENTS");
        public static string PLAY_AGAIN => Trans.GameGet("Buttons/PLAY_AGAIN");
        public static string Previous => Trans.GameGet("Buttons/Previous");
        public static string PREVIOUS => Trans.GameGet("Buttons/PREVIOUS");
        public static string SHARE => Trans.GameGet("Buttons/SHARE");
    }

    public static class CustomMatch
    {
        public static string Couples => Trans.GameGet("CustomMatch/Couples");
        public static string CUSTOMIZE => Trans.GameGet("CustomMatch/CUSTOMIZE");
        public static string Players_2 => Trans.GameGet("CustomMatch/Players_2");
        public static string Players_3 => Trans.GameGet("CustomMatch/Players_3");
        public static string Players_4 => Trans.GameGet("CustomMatch/Players_4");
    }

    public static class HomeButtons
    {
        public static string CURRENT_MATCHES => Trans.GameGet("HomeButtons/CURRENT_MATCHES");
        public static string HISTORY => Trans.GameGet("HomeButtons/HISTORY");
        public static string MINI_GAMES => Trans.GameGet("HomeButtons/MINI_GAMES");
        public static string MORE_GAMES => Trans.GameGet("HomeButtons/MORE_GAMES");
        public static string PLAY => Trans.GameGet("HomeButtons/PLAY");
        public static string PLAY_OFFLINE => Trans.GameGet("HomeButtons/PLAY_OFFLINE");
        public static string RANKING => Trans.GameGet("HomeButtons/RANKING");
        public static string SHOP => Trans.GameGet("HomeButtons/SHOP");
        public static string TOURNAMENTS => Trans.GameGet("HomeButtons/TOURNAMENTS");
    }

    public static class Labels
    {
        public static string LEVEL => Trans.GameGet("Labels/LEVEL");
        public static string NICK => Trans.GameGet("Labels/NICK");
        public static string PLATFORM => Trans.GameGet("Labels/PLATFORM");
        public static string POINTS => Trans.GameGet("Labels/POINTS");
        public static string POSITION => Trans.GameGet("Labels/POSITION");
        public static string SEARCHING_OPPONENTS => Trans.GameGet("Labels/SEARCHING_OPPONENTS");
        public static string STATUS => Trans.GameGet("Labels/STATUS");
        public static string USERS_LIST => Trans.GameGet("Labels/USERS_LIST");
    }

    public static class Match
    {
        public static string break_is_replayed => Trans.GameGet("Match/break_is_replayed");
        public static string CUE_BALL_POCKETED => Trans.GameGet("Match/CUE_BALL_POCKETED");
        public static string DONT_TOUCH_ANY_BALL => Trans.GameGet("Match/DONT_TOUCH_ANY_BALL");
        public static string goal_8ball => Trans.GameGet("Match/goal_8ball");
        public static string goal_9ball => Trans.GameGet("Match/goal_9ball");
        public static string goal_carambole => Trans.GameGet("Match/goal_carambole");
        public static string goal_french => Trans.GameGet("Match/goal_french");
        public static string HIT_INVALID_BALL => Trans.GameGet("Match/HIT_INVALID_BALL");
        public static string INVALID_BREAK_SHOT => Trans.GameGet("Match/INVALID_BREAK_SHOT");
        public static string INVALID_LOWER_BALL_SHOT => Trans.GameGet("Match/INVALID_LOWER_BALL_SHOT");
        public static string INVALID_REGULAR_SHOT => Trans.GameGet("Match/INVALID_REGULAR_SHOT");
        public static string how_to_shoot => Trans.GameGet("Match/how_to_shoot");
        public static string how_to_shoot_by_touch => Trans.GameGet("Match/how_to_shoot_by_touch");
        public static string I_am_breaking => Trans.GameGet("Match/I_am_breaking");
        public static string I_am_solid => Trans.GameGet("Match/I_am_solid");
        public static string I_am_stripe => Trans.GameGet("Match/I_am_stripe");
        public static string I_have_ball_in_hand => Trans.GameGet("Match/I_have_ball_in_hand");
        public static string I_have_won => Trans.GameGet("Match/I_have_won");
        public static string I_made_fault => Trans.GameGet("Match/I_made_fault");
        public static string It_is_my_turn => Trans.GameGet("Match/It_is_my_turn");
        public static string It_is_my_turn_again => Trans.GameGet("Match/It_is_my_turn_again");
        public static string open_table => Trans.GameGet("Match/open_table");
        public static string spin_hint => Trans.GameGet("Match/spin_hint");
        public static string turns => Trans.GameGet("Match/turns");
        public static string turns_left => Trans.GameGet("Match/turns_left");
    }

    public static class Ranking
    {
        public static string GENERAL_RANKING => Trans.GameGet("Ranking/GENERAL_RANKING");
    }

    public static class Winner
    {
        public static string DRAW => Trans.GameGet("Winner/DRAW");
        public static string POSITION_2 => Trans.GameGet("Winner/POSITION_2");
        public static string POSITION_3 => Trans.GameGet("Winner/POSITION_3");
        public static string POSITION_4 => Trans.GameGet("Winner/POSITION_4");
        public static string YOU_LOSE => Trans.GameGet("Winner/YOU_LOSE");
        public static string YOU_WON => Trans.GameGet("Winner/YOU_WON");
    }
}
