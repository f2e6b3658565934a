GameEngine.GameLoop.TakeThread();
