using Brinewake.Bench;

BoardFigures.Print();
ScreenFigures.Print();
StartFigures.Print();
